/** What a person can do with a card as a whole, by the text that each option shows. */
export const CardOption = {
  ARCHIVE_CARD: "Archive card",
  FOLLOW_CARD: "Follow card",
} as const;
export type CardOption = (typeof CardOption)[keyof typeof CardOption];
