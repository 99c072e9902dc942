export const autoGrowStyle: object = { fieldSizing: "content" };
