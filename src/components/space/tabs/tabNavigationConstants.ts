import { metrics } from "@/components/common/tokens/metrics";

/** The chat has to know how much room the tabs take above it. */
export const tabNavigationHeight = 10 * metrics.gridCellSize;
export const moreButtonWidth = 10 * metrics.gridCellSize;
