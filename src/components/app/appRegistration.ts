export const appRegistration = {
  /** Name with which the native projects start the root view. */
  name: "VendaroMobile",
  displayName: "Vendaro",
} as const;
