import { metrics } from "@/components/common/tokens/metrics";

/** Distance between the left edge and the text of a message. The author's avatar is shown there. */
export const messageLeftSize = 11 * metrics.gridCellSize;
