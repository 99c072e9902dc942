/** Tabs of a card. Each value is the English label of the tab. */
export const CardDetailsTab = { DETAILS: "Details", COMMENTS: "Comments" } as const;
export type CardDetailsTab = (typeof CardDetailsTab)[keyof typeof CardDetailsTab];
