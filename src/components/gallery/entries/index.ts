import type { GalleryEntry } from "../GalleryEntry";
import { basicEntries } from "./basics";
import { headerEntries } from "./header";
import { indicatorEntries } from "./indicators";
import { overlayEntries } from "./overlay";
import { settingsEntries } from "./settings";

/** What the gallery shows, in this order. */
export const galleryEntries: readonly GalleryEntry[] = [
  ...basicEntries,
  ...indicatorEntries,
  ...headerEntries,
  ...settingsEntries,
  ...overlayEntries,
];
