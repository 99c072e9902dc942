import { createIcon } from "@/components/common/icons/createIcon";
import { colors } from "@/components/common/tokens/colors";
import { Path } from "@/platform/svg";

/** Creates an icon from a filled path. A shape that lies within another one becomes a hole. */
const createCategoryIcon = (outline: string) =>
  createIcon(
    { width: 24, height: 24, shapes: <Path fillRule="evenodd" d={outline} /> },
    { color: colors.grayColor },
  );

const ringPath = "M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zm0 2a8 8 0 1 1 0 16 8 8 0 0 1 0-16z";

export const EmojiCategoryIcons = {
  /** A smiling face. */
  People: createCategoryIcon(
    `${ringPath}M8.5 8a1.5 1.5 0 1 0 0 3 1.5 1.5 0 0 0 0-3zm7 0a1.5 1.5 0 1 0 0 3 1.5 1.5 0 0 0 0-3zM7 13.5h10a5 5 0 0 1-10 0z`,
  ),
  /** A paw. */
  Nature: createCategoryIcon(
    "M9 3a2 2.8 0 1 0 0 5.6A2 2.8 0 0 0 9 3zm6 0a2 2.8 0 1 0 0 5.6A2 2.8 0 0 0 15 3zM4.5 8a2 2.6 0 1 0 0 5.2A2 2.6 0 0 0 4.5 8zm15 0a2 2.6 0 1 0 0 5.2A2 2.6 0 0 0 19.5 8zM12 10.5c-3 0-6 4-6 7 0 4 4 2.5 6 2.5s6 1.5 6-2.5c0-3-3-7-6-7z",
  ),
  /** A cup. */
  Foods: createCategoryIcon(
    "M4 8h13v1h1.5a3.5 3.5 0 0 1 0 7H16.6A5 5 0 0 1 12 20H9a5 5 0 0 1-5-5zm13 3v3h1.5a1.5 1.5 0 0 0 0-3zM7 3h2v3H7zm4 0h2v3h-2z",
  ),
  /** A ball. */
  Activity: createCategoryIcon(`${ringPath}M12 7.5l4.5 3.3-1.7 5.2H9.2l-1.7-5.2z`),
  /** A car. */
  Places: createCategoryIcon(
    "M6.5 5h11L20 11a2 2 0 0 1 1 2v5h-1v2h-3v-2H7v2H4v-2H3v-5a2 2 0 0 1 1-2zM8 7l-1.5 4h11L16 7zM7 13.5a1.2 1.2 0 1 0 0 2.4 1.2 1.2 0 0 0 0-2.4zm10 0a1.2 1.2 0 1 0 0 2.4 1.2 1.2 0 0 0 0-2.4z",
  ),
  /** A bulb. */
  Objects: createCategoryIcon(
    "M12 2a7 7 0 0 0-4 12.7V17h8v-2.3A7 7 0 0 0 12 2zM8.5 18.5h7V20l-2 2h-3l-2-2z",
  ),
  /** A heart. */
  Symbols: createCategoryIcon(
    "M12 21C5 15.5 2 12 2 8.3A5.3 5.3 0 0 1 12 6a5.3 5.3 0 0 1 10 2.3C22 12 19 15.5 12 21z",
  ),
  Flags: createCategoryIcon("M5 2h2v2h13l-3 5 3 5H7v8H5z"),
};
