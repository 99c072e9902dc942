import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { projectPeopleSelectors } from "@/models/spaces/people/projectPeopleSelectors";
import { projectsActions } from "@/models/spaces/projects/actions";
import { ProjectPeopleRole } from "@/models/spaces/projects/projectEnums";
import { createUserIfNotExisting } from "@/models/workspaces/organizations/invitationWorkflows";
import { edit, send } from "@/store/edits/edit";
import { call, put, select, type Workflow } from "@/store/effects";
import type { Ids } from "@/store/lists";
import { trackRequest } from "@/store/requests/trackRequest";
import { tasksActions, type TasksAction } from "./actions";
import { tasksSelectors } from "./selectors";

const { restApiClient } = VendaroClient;

// The workflows below show an edit immediately. If the service refuses the edit, an alert appears,
// but the edit stays visible until the card is fetched again. Each request names only one user. A
// request with the complete list would revert changes that other users make at the same time.

/**
 * Adds the users to a space, unless they are members already. Users can only follow a card or have
 * a role on it if they are members of its space. When this workflow ends, its writes are in the
 * outbox, so writes that the caller queues next are sent after them.
 */
export function* addMissingSpaceMembers(projectId: string, userIds: Ids): Workflow {
  const members = yield* select(projectPeopleSelectors.selectProjectPeople, { projectId });
  const newIds = userIds.filter((id) => !members.includes(id));
  if (newIds.length === 0) return;
  for (const userId of newIds) {
    yield* put(projectsActions.onMemberAdd(projectId, userId, ProjectPeopleRole.MEMBER));
  }
  // Wait one microtask, until the workflows that these actions trigger have queued their writes.
  yield* call(() => Promise.resolve());
}

/**
 * Adds a user to the space of a card. This must happen before the user is added to the card.
 * Otherwise the service sends no notification, because the user has no access to the card yet.
 */
function* addUserToSpaceOfTask(taskId: string, userId: string): Workflow {
  const projectId = yield* select(tasksSelectors.selectProjectIdByTaskId, { taskId });
  if (projectId) yield* addMissingSpaceMembers(projectId, [userId]);
}

/** Adds a user to a card, or changes the user's role on it. */
export function* onAddToTaskPeople({
  payload: { taskId, userId, role },
}: TasksAction<"onAddToTaskPeople">): Workflow {
  yield* trackRequest(
    "addUserToTaskPeople",
    taskId,
    function* () {
      const people = yield* select(tasksSelectors.selectTaskPeople, { taskId });
      const addPersonAction = tasksActions.onAddTaskPerson({
        entityId: taskId,
        body: { userId, role },
      });
      if (people.includes(userId)) {
        yield* edit([addPersonAction], () =>
          send(restApiClient.updateTaskPeopleRole, taskId, userId, role),
        );
        return;
      }
      yield* edit([addPersonAction], function* () {
        yield* addUserToSpaceOfTask(taskId, userId);
        yield* send(restApiClient.addUserToTaskPeople, taskId, userId, role);
      });
      UserTracker.track(UserTrackerEvent.cardEdited, { what: "assignee" });
      UserTracker.track(UserTrackerEvent.followerAdded, { where: "card" });
    },
    { data: { taskId, userId, role } },
  );
}

export function* onRemoveFromTaskPeople({
  payload: { taskId, userId },
}: TasksAction<"onRemoveFromTaskPeople">): Workflow {
  yield* trackRequest(
    "removeTaskPeopleRole",
    taskId,
    function* () {
      const people = yield* select(tasksSelectors.selectTaskPeople, { taskId });
      if (!people.includes(userId)) return;
      const removePersonAction = tasksActions.onRemoveTaskPerson({
        entityId: taskId,
        body: { userId },
      });
      yield* edit([removePersonAction], () =>
        send(restApiClient.removeTaskPeopleRole, taskId, userId),
      );
      UserTracker.track(UserTrackerEvent.cardEdited, { what: "assignee" });
    },
    { data: { taskId, userId } },
  );
}

export function* onAddUserToTaskFollowers({
  payload: { taskId, userId },
}: TasksAction<"onAddUserToTaskFollowers">): Workflow {
  yield* trackRequest(
    "addUserToTaskFollowers",
    taskId,
    function* () {
      const followers = yield* select(tasksSelectors.selectTaskFollowerIds, { taskId });
      if (followers.includes(userId)) return;
      yield* edit([tasksActions.onAddTaskFollower(taskId, { userId })], function* () {
        yield* addUserToSpaceOfTask(taskId, userId);
        yield* send(restApiClient.addUserToTaskFollowers, taskId, userId);
      });
      UserTracker.track(UserTrackerEvent.followerAdded, { where: "card" });
    },
    { data: { taskId, userId } },
  );
}

export function* onRemoveUserFromTaskFollowers({
  payload: { taskId, userId },
}: TasksAction<"onRemoveUserFromTaskFollowers">): Workflow {
  yield* trackRequest(
    "removeTaskFollower",
    taskId,
    function* () {
      const followers = yield* select(tasksSelectors.selectTaskFollowerIds, { taskId });
      if (!followers.includes(userId)) return;
      yield* edit([tasksActions.onRemoveTaskFollower(taskId, { userId })], () =>
        send(restApiClient.removeTaskFollower, taskId, userId),
      );
    },
    { data: { taskId, userId } },
  );
}

/** Adds the user with this email address to a card. Invites the user first if necessary. */
export function* onCreateUserAndAddToSubscribers({
  payload: { taskId, email, role },
}: TasksAction<"onCreateUserAndAddToSubscribers">): Workflow {
  const userId = yield* createUserIfNotExisting(email);
  if (userId) yield* put(tasksActions.onAddToTaskPeople(taskId, userId, role));
}
