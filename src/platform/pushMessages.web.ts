export const pushMessages = null;
