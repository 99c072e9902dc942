import type { Map as Table } from "immutable";
import { defineActions } from "@/store/actions";
import { TaskList } from "./TaskList";

/** A list to create at the top or bottom of the space, or next to the list `destinationListId`. */
interface NewList {
  readonly id?: string;
  readonly name?: string;
  readonly projectId?: string;
  readonly destinationListId?: string;
  readonly createBelowDestination?: boolean;
  readonly createAtTheBottom?: boolean;
  readonly createAtTheTop?: boolean;
}

/** Fields of a list from a response, a feed message or an edit. All but the id may be missing. */
export type ListFields = Partial<TaskList> & Pick<TaskList, "id">;
export type ListChanges = Partial<Pick<TaskList, "name" | "isArchived">>;
type OrderValues = Table<string, number>;

const parseList = (list: unknown): ListFields => ({ id: "", ...TaskList.read(list) });

const createFollowerPayload = (listId: string, userId: string) => ({ listId, userId });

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
  /** `sourceProjectId` is the previous space of a moved list, or null for a new list. */
  onUpdateListsOrder: (
    sourceProjectId: string | null | undefined,
    destinationProjectId: string,
    updatedOrders: OrderValues,
  ) => ({ sourceProjectId, destinationProjectId, updatedOrders }),
  /** `sourceListId` is the previous list of a moved card, or null for a new card. */
  onSetTaskOrdersInList: (
    sourceListId: string | null | undefined,
    destinationListId: string,
    updatedOrders: OrderValues,
  ) => ({ sourceListId, destinationListId, updatedOrders }),
  onMoveAllTasksInList: (sourceListId: string, destinationListId: string) => ({
    sourceListId,
    destinationListId,
  }),
  onMoveAllTasksInListSuccess: (sourceListId: string, destinationListId: string) => ({
    sourceListId,
    destinationListId,
  }),

  onAddUserToTaskListFollowers: createFollowerPayload,
  onAddUserToTaskListFollowersSuccess: createFollowerPayload,
  onRemoveUserFromTaskListFollowers: createFollowerPayload,
  onRemoveUserFromTaskListFollowersSuccess: createFollowerPayload,

  // Data from the service

  onCreateListData: (list: unknown) => ({ listEntity: parseList(list) }),
  onUpdateListData: (list: unknown) => ({ listEntity: parseList(list) }),
  onAddUserToTaskListFollowersData: createFollowerPayload,
  onRemoveUserFromTaskListFollowersData: createFollowerPayload,

  // Only the web client dispatches the actions below.
  onBatchProjectIdsByListIds: (projectIdsByListIds: Table<string, string>) => ({
    projectIdsByListIds,
  }),
  onBatchListIdsByTaskIds: (listIdsByTaskIds: Table<string, string>) => ({ listIdsByTaskIds }),
});

export type ListsAction<Name extends keyof typeof listsActions> = ReturnType<
  (typeof listsActions)[Name]
>;
