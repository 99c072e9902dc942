/*
 * Shows one fixed moment as a date and as a time, first in a user's format and then in a given
 * one.
 */
import { FormattedDate } from "@/components/common/dates/FormattedDate";
import { FormattedTime } from "@/components/common/dates/FormattedTime";
import type { ComponentExamples } from "@/components/gallery/ComponentExamples";

/**
 * Months count from 0, so this is 5 March 2026, 15:07 local time; an afternoon hour tells 12-hour
 * and 24-hour formats apart.
 */
const exampleTimestamp = new Date(2026, 2, 5, 15, 7).getTime();

export const dateExamples: readonly ComponentExamples[] = [
  {
    file: "dates/FormattedDate",
    states: {
      "in the signed-in user's format": <FormattedDate timestamp={exampleTimestamp} />,
      "in a given format": <FormattedDate timestamp={exampleTimestamp} format="MMM D" />,
    },
  },
  {
    file: "dates/FormattedTime",
    states: {
      "in a user's format": <FormattedTime timestamp={exampleTimestamp} userId="anna" />,
      "in a given format": <FormattedTime timestamp={exampleTimestamp} format="h:mm A" />,
    },
  },
];
