import { Filter } from "@/models/cards/filters/Filter";
import {
  defineRecord,
  field,
  asObject,
  isObject,
  number,
  oneOf,
  text,
  type Reader,
  type RecordOf,
} from "@/store/records";

export const ViewSettingsViewType = {
  PORTFOLIO: "portfolio",
  TIMELINE: "timeline",
  BOARD: "board",
  CHAT: "chat",
  MY_TASKS: "myTasks",
} as const;
export type ViewSettingsViewType = (typeof ViewSettingsViewType)[keyof typeof ViewSettingsViewType];

/** Type of the object whose data a view shows. */
export const ViewContainerType = {
  ORGANIZATION: "organization",
  PROJECT: "project",
  TASK: "task",
  /** A tile in the portfolio, which shows one space. */
  PORTFOLIO_SPACE_TILE: "portfolioSpaceTile",
  CONVERSATION: "conversation",
  MY_TASKS: "myTasks",
} as const;
export type ViewContainerType = (typeof ViewContainerType)[keyof typeof ViewContainerType];

/** A view that the user has configured. Its settings are in a separate record, the body. */
export const ViewSettings = defineRecord({
  id: field(text, ""),
  containerType: field(oneOf(ViewContainerType)),
  containerId: field(text),
  viewType: field(oneOf(ViewSettingsViewType)),
  // The service sets the next two fields.
  createdAt: field(number),
  updatedAt: field(number),
});
export type ViewSettings = RecordOf<typeof ViewSettings>;

/** Fields of the view's filter. Empty if the view has none. */
type Filters = Partial<Filter>;
export const defaultFilters: Filters = {};
const filters: Reader<Filters> = (value) => (isObject(value) ? Filter.read(value) : undefined);

export const PortfolioViewSettingsBody = defineRecord({ filters: field(filters, defaultFilters) });
export type PortfolioViewSettingsBody = RecordOf<typeof PortfolioViewSettingsBody>;

/** Settings of a view that shows a certain period of time. */
export const PortfolioTileViewSettingsBody = defineRecord({
  visiblePeriodDurationType: field(text),
  visibleTimeStart: field(number),
  visibleTimeEnd: field(number),
  filters: field(filters, defaultFilters),
});
export type PortfolioTileViewSettingsBody = RecordOf<typeof PortfolioTileViewSettingsBody>;

export type ViewSettingsBody = PortfolioViewSettingsBody | PortfolioTileViewSettingsBody;

export function getViewSettingsRecordByViewType(viewType: unknown) {
  switch (viewType) {
    case ViewSettingsViewType.MY_TASKS:
    case ViewSettingsViewType.PORTFOLIO:
      return PortfolioViewSettingsBody;
    case ViewSettingsViewType.BOARD:
    case ViewSettingsViewType.CHAT:
    case ViewSettingsViewType.TIMELINE:
      return PortfolioTileViewSettingsBody;
    default:
      throw new Error(`Unimplemented view settings body for view type: ${String(viewType)}`);
  }
}

export const parseViewSettingsImmutableRecordsToAPIFormat = (
  viewSettings: ViewSettings,
  viewSettingsBody: ViewSettingsBody,
) => ({ ...viewSettings, settings: viewSettingsBody });

export function parseViewSettingsFromAPI(view: unknown) {
  const { viewType, settings } = asObject(view);
  const viewSettingsBody: ViewSettingsBody =
    getViewSettingsRecordByViewType(viewType).from(settings);
  return { viewSettings: ViewSettings.from(view), viewSettingsBody };
}

export const extractFiltersFromViewSettingsBody = (body: ViewSettingsBody): Filter | undefined =>
  Object.keys(body.filters).length > 0 ? Filter.make(body.filters) : undefined;
