import { EntityType } from "@/client/entityEnums";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { entitySelectors } from "@/models/live/entities/selectors";
import { select, type Workflow } from "@/store/effects";
import type { ContainerProps } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";

/** Type of an object that has a chat: "project" for spaces and conversations, "task" for cards. */
export type ContainerType = typeof EntityType.PROJECT_DATA | typeof EntityType.TASK_DATA;

/** Returns the type of the object that a chat belongs to. */
export function* resolveContainerType(
  containerId: string,
  given?: EntityType,
): Workflow<ContainerType> {
  const type =
    given ?? (yield* select(entitySelectors.selectContainerType, { entityId: containerId }));
  if (type === EntityType.PROJECT_DATA || type === EntityType.TASK_DATA) return type;
  throw new Error(`Entity type for containerId: ${containerId} not set`);
}

/** Returns the space or conversation of a chat. For a card's chat, this is the card's space. */
export const selectProjectOfChat = (state: RootState, containerId: string): ContainerProps => ({
  containerId:
    tasksSelectors.selectProjectIdByTaskId(state, { taskId: containerId }) ?? containerId,
  containerType: EntityType.PROJECT_DATA,
});
