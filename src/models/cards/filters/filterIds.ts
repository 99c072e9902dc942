import { TaskFiltersContainerType, TaskFiltersTargetType } from "./filterEnums";

const SEPARATOR = "::";

/** Pass a `containerId` if each space or conversation has a separate filter. */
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

/** Returns undefined if the filter is stored on the device, and not in the settings of a view. */
export const getViewContainerType = (filterId: string) =>
  viewContainerTypeByFilterType.get(getFilterContainerType(filterId));
