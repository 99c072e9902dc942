import type { Map as Table } from "immutable";
import { defineActions } from "@/store/actions";
import { TaskList } from "./TaskList";

/** A list to create, and where. */
interface NewList {
  readonly id?: string;
  readonly name?: string;
  readonly projectId?: string;
  readonly destinationListId?: string;
  readonly createBelowDestination?: boolean;
  readonly createAtTheBottom?: boolean;
  readonly createAtTheTop?: boolean;
}

/** What is known of a list. */
export type ListFields = Partial<TaskList> & Pick<TaskList, "id">;
export type ListChanges = Partial<Pick<TaskList, "name" | "isArchived">>;
type Orders = Table<string, number>;

const readList = (list: unknown): ListFields => ({ id: "", ...TaskList.read(list) });

const follower = (listId: string, userId: string) => ({ listId, userId });

/** What happens to the lists of spaces. */
export const listsActions = defineActions("ListsModel", {
  onCreateList: (list: NewList) => list,
  onCreateListSuccess: (taskList: ListFields) => ({ taskList }),
  onCopyList: (listId: string, newName = "") => ({ listId, newName }),
  onUpdateList: (id: string, updatedFields: ListChanges) => ({ id, updatedFields }),
  onUpdateListSuccess: (id: string, updatedFields: ListChanges) => ({ id, updatedFields }),

  onMoveList: (listId: string, selectedPosition: number, destinationProjectId: string) => ({
    listId,
    selectedPosition,
    destinationProjectId,
  }),
  /** New lists come from no space. */
  onUpdateListsOrder: (
    sourceProjectId: string | null | undefined,
    destinationProjectId: string,
    updatedOrders: Orders,
  ) => ({ sourceProjectId, destinationProjectId, updatedOrders }),
  /** New cards come from no list. */
  onSetTaskOrdersInList: (
    sourceListId: string | null | undefined,
    destinationListId: string,
    updatedOrders: Orders,
  ) => ({ sourceListId, destinationListId, updatedOrders }),
  onMoveAllTasksInList: (sourceListId: string, destinationListId: string) => ({
    sourceListId,
    destinationListId,
  }),
  onMoveAllTasksInListSuccess: (sourceListId: string, destinationListId: string) => ({
    sourceListId,
    destinationListId,
  }),

  onAddUserToTaskListFollowers: follower,
  onAddUserToTaskListFollowersSuccess: follower,
  onRemoveUserFromTaskListFollowers: follower,
  onRemoveUserFromTaskListFollowersSuccess: follower,

  // What the service tells

  onCreateListData: (list: unknown) => ({ listEntity: readList(list) }),
  onUpdateListData: (list: unknown) => ({ listEntity: readList(list) }),
  onAddUserToTaskListFollowersData: follower,
  onRemoveUserFromTaskListFollowersData: follower,

  // Only the web client dispatches these.
  onBatchProjectIdsByListIds: (projectIdsByListIds: Table<string, string>) => ({
    projectIdsByListIds,
  }),
  onBatchListIdsByTaskIds: (listIdsByTaskIds: Table<string, string>) => ({ listIdsByTaskIds }),
});

export type ListsAction<Name extends keyof typeof listsActions> = ReturnType<
  (typeof listsActions)[Name]
>;
