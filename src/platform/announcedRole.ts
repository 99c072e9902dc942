/**
 * Returns a role that the screen reader announces. VoiceOver on iOS does not announce these three
 * roles, and would read the control like plain text. So the role is "button" there.
 */
export const getAnnouncedRole = <Role extends "combobox" | "menuitem" | "tab">(role: Role) =>
  process.env.EXPO_OS === "ios" ? "button" : role;
