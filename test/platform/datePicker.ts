export const DateWheel = () => null;

export const pickDate = () => Promise.resolve(null);
