/** Types of mentions: a single user, or a group of users, which is called a hail. */
export const MentionType = {
  /** Any mention of a group. Views use this type for all groups. */
  HAIL: "hail",
  USER: "user",
  /** All members of the space. */
  SPACE: "space",
  /** Older name of `SPACE`, which messages may still contain. */
  CHANNEL: "channel",
  /** Members of the space who are online. */
  HERE: "here",
} as const;
export type MentionType = (typeof MentionType)[keyof typeof MentionType];

export enum KeyCode {
  TAB = 9,
  ENTER = 13,
  ESCAPE = 27,
  UP = 38,
  DOWN = 40,
}
