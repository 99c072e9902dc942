import { Map as Table } from "immutable";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { listsDomainSelectors } from "@/models/cards/lists/domainSelectors";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import { projectsActions, type ProjectsAction } from "@/models/spaces/projects/actions";
import { edit, send } from "@/store/edits/edit";
import { select, type Workflow } from "@/store/effects";
import type { Ids } from "@/store/lists";
import { trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import type { RootState } from "@/store/rootState";
import { projectPeopleSelectors } from "./projectPeopleSelectors";

const { restApiClient } = VendaroClient;
const { selectProjectFollowerIds } = projectPeopleSelectors;

// These workflows show new and removed followers immediately. Like all edits without
// `revertOnFailure`, the changes stay visible even if the service refuses them.

export function* onFollowerAdd({
  payload: { projectId, userId },
}: ProjectsAction<"onFollowerAdd">): Workflow {
  yield* trackRequest(
    "addUserToProjectFollowers",
    projectId,
    function* () {
      const followers = yield* select(selectProjectFollowerIds, { projectId });
      if (followers.includes(userId)) return;
      const follows = projectsActions.onAddProjectFollower({
        entityId: projectId,
        body: { userId },
      });
      yield* edit([follows], () =>
        send(restApiClient.addUserToProjectFollowers, projectId, userId),
      );
      UserTracker.track(UserTrackerEvent.followerAdded, { where: "space" });
    },
    { data: { projectId, userId } },
  );
}

/** Removes a follower from a space, and from all lists and cards in the space. */
export function* onFollowerRemove({
  payload: { projectId, userId },
}: ProjectsAction<"onFollowerRemove">): Workflow {
  yield* trackRequest(
    "removeProjectFollower",
    projectId,
    function* () {
      const followers = yield* select(selectProjectFollowerIds, { projectId });
      if (!followers.includes(userId)) return;
      const contents = yield* select(selectRemainingFollowers, projectId, userId);
      const follows = [
        projectsActions.onRemoveProjectFollower({ entityId: projectId, body: { userId } }),
        projectsActions.onFollowerRemoveSuccess(successResult("onFollowerRemoveSuccess", contents)),
      ];
      yield* edit(follows, () => send(restApiClient.removeProjectFollower, projectId, userId));
    },
    { data: { projectId, userId } },
  );
}

/** Returns the followers of all lists and cards in a space, without the given user. */
function selectRemainingFollowers(state: RootState, projectId: string, userId: string) {
  const without = (followers: Table<string, Ids>, ids: Ids) =>
    Table(ids.map((id) => [id, (followers.get(id) ?? []).filter((other) => other !== userId)]));
  const listIds = listsSelectors.selectProjectListIdsInOrder(state, { projectId });
  const cards = listsDomainSelectors.selectTaskIdsByListIds(state);
  return {
    listsFollowerIds: without(listsDomainSelectors.selectListsFollowers(state), listIds),
    tasksFollowerIds: without(
      tasksDomainSelectors.selectTaskFollowerIdsDomain(state),
      listIds.flatMap((id) => cards.get(id) ?? []),
    ),
  };
}
