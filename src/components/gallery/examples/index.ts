/*
 * Joins the example lists of the sibling modules into the single list that the gallery can import.
 */
import type { ComponentExamples } from "@/components/gallery/ComponentExamples";
import { attachmentExamples } from "./attachments";
import { basicExamples } from "./basics";
import { chatExamples } from "./chat";
import { choiceExamples } from "./choices";
import { dateExamples } from "./dates";
import { formExamples } from "./form";
import { headerExamples } from "./header";
import { indicatorExamples } from "./indicators";
import { overlayExamples } from "./overlay";
import { peopleExamples } from "./people";
import { settingsExamples } from "./settings";
import { spaceExamples } from "./spaces";

/**
 * The spread order is the order of the result, from basic parts to chat, and differs from that of
 * the imports. A new module needs both an import and a spread here to appear.
 */
export const componentExamples: readonly ComponentExamples[] = [
  ...basicExamples,
  ...choiceExamples,
  ...dateExamples,
  ...peopleExamples,
  ...indicatorExamples,
  ...headerExamples,
  ...formExamples,
  ...settingsExamples,
  ...spaceExamples,
  ...overlayExamples,
  ...attachmentExamples,
  ...chatExamples,
];
