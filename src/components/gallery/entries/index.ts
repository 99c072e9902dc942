import type { GalleryEntry } from "@/components/gallery/GalleryEntry";
import { attachmentEntries } from "./attachments";
import { basicEntries } from "./basics";
import { chatEntries } from "./chat";
import { choiceEntries } from "./choices";
import { dateEntries } from "./dates";
import { formEntries } from "./form";
import { headerEntries } from "./header";
import { indicatorEntries } from "./indicators";
import { overlayEntries } from "./overlay";
import { peopleEntries } from "./people";
import { settingsEntries } from "./settings";
import { spaceEntries } from "./spaces";

export const galleryEntries: readonly GalleryEntry[] = [
  ...basicEntries,
  ...choiceEntries,
  ...dateEntries,
  ...peopleEntries,
  ...indicatorEntries,
  ...headerEntries,
  ...formEntries,
  ...settingsEntries,
  ...spaceEntries,
  ...overlayEntries,
  ...attachmentEntries,
  ...chatEntries,
];
