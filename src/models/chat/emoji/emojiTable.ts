/** Categories of emojis, in the order in which the picker shows them. */
export type EmojiCategory =
  | "Smileys & People"
  | "Animals & Nature"
  | "Food & Drink"
  | "Activities"
  | "Travel & Places"
  | "Objects"
  | "Symbols"
  | "Flags";

/** Column and row of an emoji on the sprite sheet, an image with all emojis. Both start at 0. */
export interface EmojiCell {
  readonly sheet_x: number;
  readonly sheet_y: number;
}

export interface Emoji extends EmojiCell {
  /** Name of the emoji without colons, such as "+1" for ":+1:". */
  readonly short_name: string;
  readonly category: EmojiCategory;
  /** Positions of the five skin tones, from light to dark. Undefined if the emoji shows no skin. */
  readonly skin_variations?: readonly EmojiCell[];
}

/** Number of columns, and number of rows, on the sprite sheet. */
export const SPRITE_SHEET_SIZE = 52;

type EmojiRow = readonly [name: string, column: number, row: number, hasSkinTones?: true];

let emojisByName: ReadonlyMap<string, Emoji> | undefined;

/** Returns emojis by name, in picker order. Loads them on first use, as most messages have none. */
export function getEmojis(): ReadonlyMap<string, Emoji> {
  emojisByName ??= loadEmojis();
  return emojisByName;
}

function loadEmojis(): ReadonlyMap<string, Emoji> {
  const categories: Readonly<
    Record<EmojiCategory, readonly EmojiRow[]>
  > = require("../../../../commonAssets/emoji/emojis.json");
  const emojis = Object.entries(categories).flatMap(([category, rows]) =>
    rows.map(([short_name, sheet_x, sheet_y, hasSkinTones]): [string, Emoji] => [
      short_name,
      {
        short_name,
        category: category as EmojiCategory,
        sheet_x,
        sheet_y,
        ...(hasSkinTones && {
          skin_variations: getSkinToneCells(sheet_x * SPRITE_SHEET_SIZE + sheet_y),
        }),
      },
    ]),
  );
  return new Map(emojis);
}

/** The five skin tones follow the emoji on the sprite sheet, which is filled column by column. */
const getSkinToneCells = (place: number): readonly EmojiCell[] =>
  [1, 2, 3, 4, 5].map((tone) => ({
    sheet_x: Math.floor((place + tone) / SPRITE_SHEET_SIZE),
    sheet_y: (place + tone) % SPRITE_SHEET_SIZE,
  }));
