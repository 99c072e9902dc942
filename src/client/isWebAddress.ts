/** Whether pictures and files may be loaded from an address that other people have given. */
export const isWebAddress = (address: string): boolean => /^https?:\/\//i.test(address);
