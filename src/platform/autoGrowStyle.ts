/** Lets a multiline text field grow with its text. Only browsers need a style for that. */
export const autoGrowStyle: object = {};
