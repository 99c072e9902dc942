/** Whether a URL begins with http or https. Never load another user's file from any other URL. */
export const isHttpUrl = (address: string): boolean => /^https?:\/\//i.test(address);
