/** The categories in the order in which the picker shows them. */
export type EmojiCategory =
  | "Smileys & People"
  | "Animals & Nature"
  | "Food & Drink"
  | "Activities"
  | "Travel & Places"
  | "Objects"
  | "Symbols"
  | "Flags";

/** The place of a picture on the sheet of all emojis: column and row, from 0. */
export interface EmojiCell {
  readonly sheet_x: number;
  readonly sheet_y: number;
}

export interface Emoji extends EmojiCell {
  /** What stands between the colons of its code: "+1" in ":+1:". */
  readonly short_name: string;
  readonly category: EmojiCategory;
  /** From the lightest to the darkest skin; none for what has no skin. */
  readonly skin_variations?: readonly EmojiCell[];
}

/** The sheet has as many columns as rows. */
export const SHEET_SIZE = 52;

type Row = readonly [name: string, column: number, row: number, hasSkinTones?: true];

let table: ReadonlyMap<string, Emoji> | undefined;

/** All emojis by their names, in their order. Most texts have none: the table is made on first use. */
export function getEmojis(): ReadonlyMap<string, Emoji> {
  table ??= readTable();
  return table;
}

function readTable(): ReadonlyMap<string, Emoji> {
  const categories: Readonly<
    Record<EmojiCategory, readonly Row[]>
  > = require("../../../../commonAssets/emoji/emojis.json");
  const emojis = Object.entries(categories).flatMap(([category, rows]) =>
    rows.map(([short_name, sheet_x, sheet_y, hasSkinTones]): [string, Emoji] => [
      short_name,
      {
        short_name,
        category: category as EmojiCategory,
        sheet_x,
        sheet_y,
        ...(hasSkinTones && { skin_variations: cellsAfter(sheet_x * SHEET_SIZE + sheet_y) }),
      },
    ]),
  );
  return new Map(emojis);
}

/** The sheet is filled column by column, and the five skin tones follow their emoji. */
const cellsAfter = (place: number): readonly EmojiCell[] =>
  [1, 2, 3, 4, 5].map((tone) => ({
    sheet_x: Math.floor((place + tone) / SHEET_SIZE),
    sheet_y: (place + tone) % SHEET_SIZE,
  }));
