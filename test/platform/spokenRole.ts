/** Tests find a control by the same role on both phones. */
export const spokenRole = (role: string) => role;
