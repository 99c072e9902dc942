import { EntityType } from "@/client/entityEnums";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { entitySelectors } from "@/models/live/entities/selectors";
import { select, type Workflow } from "@/store/effects";
import type { ContainerProps } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";

/** What has a chat: a card, or a space or conversation. */
export type ContainerType = typeof EntityType.PROJECT_DATA | typeof EntityType.TASK_DATA;

/** What kind of thing an object with a chat is. */
export function* readContainerType(
  containerId: string,
  given?: EntityType,
): Workflow<ContainerType> {
  const type =
    given ?? (yield* select(entitySelectors.selectContainerType, { entityId: containerId }));
  if (type === EntityType.PROJECT_DATA || type === EntityType.TASK_DATA) return type;
  throw new Error(`Entity type for containerId: ${containerId} not set`);
}

/** The space or conversation whose people may read a chat: for a card, the one that it is in. */
export const selectAccessContainer = (state: RootState, containerId: string): ContainerProps => ({
  containerId:
    tasksSelectors.selectProjectIdByTaskId(state, { taskId: containerId }) ?? containerId,
  containerType: EntityType.PROJECT_DATA,
});
