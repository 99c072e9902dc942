import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { createUserIfNotExisting } from "@/models/workspaces/organizations/invitationWorkflows";
import { edit, send } from "@/store/edits/edit";
import { put, select, type Workflow } from "@/store/effects";
import { trackRequest } from "@/store/requests/trackRequest";
import { checklistsActions, type ChecklistsAction } from "./actions";
import { checklistsSelectors } from "./selectors";

const { restApiClient } = VendaroClient;
const { selectChecklistItemAssigneeIds, selectTaskIdByChecklistItemId } = checklistsSelectors;

// Only the web client uses the workflows below.

/** Assigns a user to a checklist item, and adds the user to the followers of the card. */
export function* onAddChecklistItemAssignee({
  payload: { checklistItemId, userId },
}: ChecklistsAction<"onAddChecklistItemAssignee">): Workflow {
  const assigneeIds = yield* select(selectChecklistItemAssigneeIds, { checklistItemId });
  if (assigneeIds.includes(userId)) return;
  yield* trackRequest("addChecklistItemAssignee", checklistItemId, function* () {
    const taskId = (yield* select(selectTaskIdByChecklistItemId, { checklistItemId })) ?? "";
    const followerIds = yield* select(tasksSelectors.selectTaskFollowerIds, { taskId });
    if (!followerIds.includes(userId)) {
      yield* put(tasksActions.onAddUserToTaskFollowers(taskId, userId));
    }
    const assigned = [...assigneeIds, userId];
    yield* edit([checklistsActions.onUpdateChecklistItemAssignees(checklistItemId, assigned)], () =>
      send(restApiClient.addChecklistItemAssignee, checklistItemId, userId),
    );
  });
}

export function* onRemoveChecklistItemAssignee({
  payload: { checklistItemId, userId },
}: ChecklistsAction<"onRemoveChecklistItemAssignee">): Workflow {
  const assigneeIds = yield* select(selectChecklistItemAssigneeIds, { checklistItemId });
  if (!assigneeIds.includes(userId)) return;
  yield* trackRequest("removeChecklistItemAssignee", checklistItemId, function* () {
    const left = assigneeIds.filter((id) => id !== userId);
    yield* edit([checklistsActions.onUpdateChecklistItemAssignees(checklistItemId, left)], () =>
      send(restApiClient.removeChecklistItemAssignee, checklistItemId, userId),
    );
  });
}

/** Assigns the user with this email address to an item. Invites the user first if necessary. */
export function* onCreateUserAndAddToSubscribers({
  payload: { checklistItemId, email, userId: newUserId },
}: ChecklistsAction<"onCreateUserAndAddToSubscribers">): Workflow {
  const userId = yield* createUserIfNotExisting(email, newUserId);
  if (!userId) return;
  yield* put(checklistsActions.onAddChecklistItemAssignee(checklistItemId, userId));
  UserTracker.track(UserTrackerEvent.memberInvited, { source: "checklist_item" });
}
