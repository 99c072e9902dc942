/** The tabs of a card, by the text that each shows. */
export const CardDetailsTab = { DETAILS: "Details", COMMENTS: "Comments" } as const;
export type CardDetailsTab = (typeof CardDetailsTab)[keyof typeof CardDetailsTab];
