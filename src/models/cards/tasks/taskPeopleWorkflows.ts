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

// The store shows all of these at once, and keeps them also if the service refuses. Each tells of one
// person alone: a whole list would undo what others change meanwhile.

/**
 * Adds users to a space, because everyone on a card and all its followers are members of its space. Writes
 * that are sent afterwards reach the service after these.
 */
export function* letIntoSpace(projectId: string, userIds: Ids): Workflow {
  const members = yield* select(projectPeopleSelectors.selectProjectPeople, { projectId });
  const newIds = userIds.filter((id) => !members.includes(id));
  if (newIds.length === 0) return;
  for (const userId of newIds) {
    yield* put(projectsActions.onMemberAdd(projectId, userId, ProjectPeopleRole.MEMBER));
  }
  // Wait for the workflows that these actions trigger: they queue their writes before the next microtask.
  yield* call(() => Promise.resolve());
}

/** Must run before the write to the card, because the service notifies only users who can see the card. */
function* letIntoSpaceOf(taskId: string, userId: string): Workflow {
  const projectId = yield* select(tasksSelectors.selectProjectIdByTaskId, { taskId });
  if (projectId) yield* letIntoSpace(projectId, [userId]);
}

/** Puts a person on a card, or gives them another role there. */
export function* onAddToTaskPeople({
  payload: { taskId, userId, role },
}: TasksAction<"onAddToTaskPeople">): Workflow {
  yield* trackRequest(
    "addUserToTaskPeople",
    taskId,
    function* () {
      const people = yield* select(tasksSelectors.selectTaskPeople, { taskId });
      const joins = tasksActions.onAddTaskPerson({ entityId: taskId, body: { userId, role } });
      if (people.includes(userId)) {
        yield* edit([joins], () => send(restApiClient.updateTaskPeopleRole, taskId, userId, role));
        return;
      }
      yield* edit([joins], function* () {
        yield* letIntoSpaceOf(taskId, userId);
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
      const leaves = tasksActions.onRemoveTaskPerson({ entityId: taskId, body: { userId } });
      yield* edit([leaves], () => send(restApiClient.removeTaskPeopleRole, taskId, userId));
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
        yield* letIntoSpaceOf(taskId, userId);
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

/** Puts the person with an address on a card, who is invited to the workspace if need be. */
export function* onCreateUserAndAddToSubscribers({
  payload: { taskId, email, role },
}: TasksAction<"onCreateUserAndAddToSubscribers">): Workflow {
  const userId = yield* createUserIfNotExisting(email);
  if (userId) yield* put(tasksActions.onAddToTaskPeople(taskId, userId, role));
}
