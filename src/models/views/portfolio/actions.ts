import { defineActions } from "@/store/actions";
import type { Ids } from "@/store/lists";

/** The portfolio shows several spaces at once, each in a tile. */
export const portfolioActions = defineActions("PortfolioModel", {
  onCreatePortfolioView: (spaceIds: Ids) => ({ spaceIds }),
  /** Other spaces are to have tiles. */
  onUpdatePortfolioViews: (selectedSpaceIds: Ids, portfolioViewId: string) => ({
    selectedSpaceIds,
    portfolioViewId,
  }),
  onClearPortfolioFilters: () => undefined,
});

export type PortfolioAction<Name extends keyof typeof portfolioActions> = ReturnType<
  (typeof portfolioActions)[Name]
>;
