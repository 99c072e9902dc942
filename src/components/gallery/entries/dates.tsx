import { FormattedDate } from "@/components/common/dates/FormattedDate";
import { FormattedTime } from "@/components/common/dates/FormattedTime";
import type { GalleryEntry } from "@/components/gallery/GalleryEntry";

const exampleTimestamp = new Date(2026, 2, 5, 15, 7).getTime();

export const dateEntries: readonly GalleryEntry[] = [
  {
    file: "dates/FormattedDate",
    states: {
      "as the signed-in person chose": <FormattedDate timestamp={exampleTimestamp} />,
      "in a pattern": <FormattedDate timestamp={exampleTimestamp} format="MMM D" />,
    },
  },
  {
    file: "dates/FormattedTime",
    states: {
      "as a person chose": <FormattedTime timestamp={exampleTimestamp} userId="anna" />,
      "in a pattern": <FormattedTime timestamp={exampleTimestamp} format="h:mm A" />,
    },
  },
];
