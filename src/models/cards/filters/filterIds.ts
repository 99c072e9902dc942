import { TaskFiltersContainerType, TaskFiltersTargetType } from "./filterEnums";

const SEPARATOR = "::";

/** The id of a person's filter for a kind of view, and for one container where it has one. */
export const makeFilterId = (userId: string, kind: string, containerId?: string): string =>
  ["filter", kind, ...(containerId ? [containerId] : []), userId].join(SEPARATOR);

function parseFilterId(filterId: string) {
  const [, kind, ...owners] = filterId.split(SEPARATOR);
  return { kind, containerId: owners.length === 2 ? owners[0] : undefined };
}

export const getFilterContainerType = (filterId: string) => parseFilterId(filterId).kind;
export const getFilterContainerId = (filterId: string) => parseFilterId(filterId).containerId;

const viewContainerTypes = new Map<string | undefined, string>([
  [TaskFiltersContainerType.PORTFOLIO_SPACE_TILE, "portfolioSpaceTile"],
  [TaskFiltersContainerType.MY_TASKS, "organization"],
  [TaskFiltersTargetType.TIMELINE, "project"],
]);

/** What the view is of whose settings hold the filter; nothing for a filter that is kept by itself. */
export const getViewContainerType = (filterId: string) =>
  viewContainerTypes.get(getFilterContainerType(filterId));
