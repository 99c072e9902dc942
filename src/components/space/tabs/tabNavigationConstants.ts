import { metrics } from "@/components/common/tokens/metrics";

/** How much room the tabs take above a chat or board. */
export const tabNavigationHeight = 10 * metrics.gridCellSize;
export const moreButtonWidth = 10 * metrics.gridCellSize;
