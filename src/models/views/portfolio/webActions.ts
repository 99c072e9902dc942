import { defineActions } from "@/store/actions";
import type { Ids } from "@/store/lists";

/** Actions for the portfolio. It shows several spaces at once, each in a tile. */
export const portfolioActions = defineActions("PortfolioModel", {
  onCreatePortfolioView: (spaceIds: Ids) => ({ spaceIds }),
  /** Changes which spaces have a tile in the portfolio. */
  onUpdatePortfolioViews: (selectedSpaceIds: Ids, portfolioViewId: string) => ({
    selectedSpaceIds,
    portfolioViewId,
  }),
  onClearPortfolioFilters: () => undefined,
});

export type PortfolioAction<Name extends keyof typeof portfolioActions> = ReturnType<
  (typeof portfolioActions)[Name]
>;
