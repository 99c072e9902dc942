export const appRegistration = {
  /** The name under which a native project starts the app's view. */
  name: "VendaroMobile",
  displayName: "Vendaro",
} as const;
