/** Whether a URL begins with http or https. Never load files of other users from other URLs. */
export const isHttpUrl = (address: string): boolean => /^https?:\/\//i.test(address);
