/** For the style of a field of several lines: it becomes as high as its text, as it does by itself here. */
export const growsWithText: object = {};
