/**
 * Returns a role that the screen reader announces. On iOS, VoiceOver does not announce the roles
 * below. It would read the control like plain text, so the role is "button" there.
 */
export const getAnnouncedRole = <Role extends "combobox" | "menuitem" | "tab">(role: Role) =>
  process.env.EXPO_OS === "ios" ? "button" : role;
