/** Who is mentioned: a person, or by a hail a whole group. */
export const MentionType = {
  /** How any hail is shown. */
  HAIL: "hail",
  USER: "user",
  /** Everybody in the space. */
  SPACE: "space",
  /** The same by its older word. */
  CHANNEL: "channel",
  /** Those who are present. */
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
