import { metrics } from "@/components/common/tokens/metrics";

/** How far from the edge all messages begin: beside the avatar, where there is one. */
export const messageLeftSize = 11 * metrics.gridCellSize;
