import { Map as Table } from "immutable";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { tasksActions } from "@/models/cards/tasks/actions";
import { taskPeopleSelectors } from "@/models/cards/tasks/taskPeopleSelectors";
import { edit, send } from "@/store/edits/edit";
import { select, type Workflow } from "@/store/effects";
import { trackRequest } from "@/store/requests/trackRequest";
import type { RootState } from "@/store/rootState";
import { listsActions, type ListsAction } from "./actions";
import { listsSelectors } from "./selectors";

const { restApiClient } = VendaroClient;

export function* onAddUserToTaskListFollowers({
  payload: { listId, userId },
}: ListsAction<"onAddUserToTaskListFollowers">): Workflow {
  yield* trackRequest("addUserToTaskListFollowers", listId, function* () {
    yield* edit([listsActions.onAddUserToTaskListFollowersSuccess(listId, userId)], () =>
      send(restApiClient.addUserToTaskListFollowers, listId, userId),
    );
    UserTracker.track(UserTrackerEvent.followerAdded, { where: "list" });
  });
}

/** Removes a follower from a list and, in the store, also from all cards in the list. */
export function* onRemoveUserFromTaskListFollowers({
  payload: { listId, userId },
}: ListsAction<"onRemoveUserFromTaskListFollowers">): Workflow {
  yield* trackRequest("removeTaskListFollower", listId, function* () {
    const cardFollowers = yield* select(selectOtherFollowersByCard, listId, userId);
    yield* edit(
      [
        listsActions.onRemoveUserFromTaskListFollowersSuccess(listId, userId),
        tasksActions.onRemoveUserFromTasksFollowers(cardFollowers),
      ],
      () => send(restApiClient.removeTaskListFollower, listId, userId),
    );
  });
}

const selectOtherFollowersByCard = (state: RootState, listId: string, userId: string) =>
  Table(
    listsSelectors.selectTaskIdsInOrderByListId(state, { listId }).map((taskId) => {
      const followers = taskPeopleSelectors.selectTaskFollowerIds(state, { taskId });
      return [taskId, followers.filter((id) => id !== userId)];
    }),
  );
