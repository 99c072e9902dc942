/** Whether it is safe to load an image or file from a URL that another user has sent. */
export const isHttpUrl = (address: string): boolean => /^https?:\/\//i.test(address);
