/** Returns the same role on iOS and Android, so that tests can find controls by their role. */
export const getAnnouncedRole = (role: string) => role;
