import { thisWeekRange } from "@/i18n/dateUtils";
import {
  PortfolioTileViewSettingsBody,
  ViewContainerType,
  ViewSettings,
  ViewSettingsViewType,
} from "@/models/views/settings/webViewSettings";
import { generateUuid } from "@/store/ids";

/** Length of the period that a view shows. */
const PeriodDurationType = { TWO_WEEKS: "twoWeeks" } as const;

/** Returns the settings of a new tile, which shows one space in the portfolio. */
export const generateDefaultPortfolioTileViewSettings = (spaceId: string) => ({
  viewSettings: ViewSettings.make({
    id: generateUuid("view"),
    viewType: ViewSettingsViewType.BOARD,
    containerId: spaceId,
    containerType: ViewContainerType.PORTFOLIO_SPACE_TILE,
  }),
  viewSettingsBody: generateDefaultTimelineViewSettings(),
});

/** Returns the settings of a new timeline. It shows this week and the next one. */
export function generateDefaultTimelineViewSettings(): PortfolioTileViewSettingsBody {
  const [visibleTimeStart, endOfWeek] = thisWeekRange();
  const end = new Date(endOfWeek);
  end.setDate(end.getDate() + 7);
  return PortfolioTileViewSettingsBody.make({
    visibleTimeStart,
    visibleTimeEnd: end.getTime(),
    visiblePeriodDurationType: PeriodDurationType.TWO_WEEKS,
  });
}
