import { metrics } from "@/components/common/tokens/metrics";

/** Width of the area to the left of a message's text. The author's avatar is shown there. */
export const messageLeftSize = 11 * metrics.gridCellSize;
