export const growsWithText: object = { fieldSizing: "content" };
