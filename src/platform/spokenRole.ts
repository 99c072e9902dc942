/**
 * The role of a control for which an iPhone has no word. It would say the name alone, as of a text that
 * nobody can press, so there the control is a button.
 */
export const spokenRole = <Role extends "combobox" | "menuitem" | "tab">(role: Role) =>
  process.env.EXPO_OS === "ios" ? "button" : role;
