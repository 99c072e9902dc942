import { TaskFiltersContainerType, TaskFiltersTargetType } from "./filterEnums";

const SEPARATOR = "::";

/** Creates the id of a filter. Pass a `containerId` if the filter is only for one space or chat. */
export const makeFilterId = (userId: string, kind: string, containerId?: string): string =>
  ["filter", kind, ...(containerId ? [containerId] : []), userId].join(SEPARATOR);

function parseFilterId(filterId: string) {
  const [, kind, ...owners] = filterId.split(SEPARATOR);
  return { kind, containerId: owners.length === 2 ? owners[0] : undefined };
}

export const getFilterContainerType = (filterId: string) => parseFilterId(filterId).kind;
export const getFilterContainerId = (filterId: string) => parseFilterId(filterId).containerId;

const viewContainerTypeByFilterType = new Map<string | undefined, string>([
  [TaskFiltersContainerType.PORTFOLIO_SPACE_TILE, "portfolioSpaceTile"],
  [TaskFiltersContainerType.MY_TASKS, "organization"],
  [TaskFiltersTargetType.TIMELINE, "project"],
]);

/** Type of the view whose settings store the filter. Undefined if the device stores the filter. */
export const getViewContainerType = (filterId: string) =>
  viewContainerTypeByFilterType.get(getFilterContainerType(filterId));
