import { metrics } from "@/components/common/tokens/metrics";

/** Height of the tabs above a chat or board. */
export const tabNavigationHeight = 10 * metrics.gridCellSize;
export const moreButtonWidth = 10 * metrics.gridCellSize;
