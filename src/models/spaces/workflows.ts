import { messagesActions } from "@/models/chat/messages/actions";
import { takeLatestEdits } from "@/store/edits/latestEdits";
import { put, takeEvery, takeLatest, takeLeading, type Workflow } from "@/store/effects";
import {
  onCheckUnreadMessages,
  onCreateMessageAttachmentsIds,
  onCreateMessageData,
  onMessageRead,
  onRemoveMessageData,
  onSetProjectLatestVisit,
} from "./chatWorkflows";
import {
  onCreateConversationIfDoesNotExist,
  onGetConversationSettings,
  onSetIsConversationVisible,
} from "./conversations/conversationWorkflows";
import { createSpaceActions } from "./createSpace/actions";
import { onCreateSpace } from "./createSpace/workflows";
import {
  onFetchRestoredSpaces,
  onGetOrganizationProjects,
  onGetOrganizationProjectsHaveUnreadMessages,
  onGetOrganizationProjectsPeople,
} from "./organizationProjectsWorkflows";
import { onFollowerAdd, onFollowerRemove } from "./people/followerWorkflows";
import {
  onAddUsersToProject,
  onCreateUserAndAddToSubscribers,
  onMemberAdd,
  onMemberRemove,
  onMemberUpdate,
  onRemoveGuestFromAllSpaces,
  onRemoveProjectPerson,
} from "./people/memberWorkflows";
import { projectsActions } from "./projects/actions";
import {
  checkEditPermission,
  onCopySpace,
  onFetchProject,
  onProjectCreate,
  createProjectEditAction,
  updateProject,
  updateProjectStatus,
} from "./spaceWorkflows";

/** Handles the actions for spaces and conversations. */
export function* projectsWorkflows(): Workflow {
  const actions = projectsActions;

  yield* takeEvery(actions.onFetchProject, onFetchProject);
  yield* takeEvery(actions.onProjectCreate, onProjectCreate);
  yield* takeEvery(createSpaceActions.onCreateSpace, onCreateSpace);
  yield* takeLatestEdits(actions.onProjectUpdate, {
    getEdit: ({ payload: { projectId, projectFields, ignoreDebounce } }) => ({
      id: projectId,
      fields: projectFields,
      ignoreDebounce,
    }),
    isAllowed: checkEditPermission,
    createShowAction: createProjectEditAction,
    save: updateProject,
  });
  for (const edit of [
    actions.onNameUpdate,
    actions.onDescriptionUpdate,
    actions.onColorUpdate,
    actions.onUpdateProjectPrivacy,
  ]) {
    yield* takeEvery(edit, ({ payload: { projectId, ...fields } }) =>
      put(actions.onProjectUpdate(projectId, fields)),
    );
  }
  yield* takeLatestEdits(actions.onStatusUpdate, {
    getEdit: ({ payload: { projectId, status, ignoreDebounce } }) => ({
      id: projectId,
      fields: { status },
      ignoreDebounce,
    }),
    isAllowed: checkEditPermission,
    createShowAction: createProjectEditAction,
    save: updateProjectStatus,
  });
  yield* takeEvery(actions.onCopySpace, onCopySpace);

  yield* takeEvery(actions.onMemberUpdate, onMemberUpdate);
  yield* takeEvery(actions.onMemberRemove, onMemberRemove);
  yield* takeEvery(actions.onRemoveGuestFromAllSpaces, onRemoveGuestFromAllSpaces);
  yield* takeEvery(actions.onMemberAdd, onMemberAdd);
  yield* takeEvery(actions.onFollowerAdd, onFollowerAdd);
  yield* takeEvery(actions.onFollowerRemove, onFollowerRemove);
  yield* takeEvery(actions.onCreateUserAndAddToSubscribers, onCreateUserAndAddToSubscribers);
  yield* takeEvery(actions.onRemoveProjectPerson, onRemoveProjectPerson);
  yield* takeEvery(actions.onAddUsersToProject, onAddUsersToProject);

  yield* takeEvery(actions.onSetIsConversationVisible, onSetIsConversationVisible);
  yield* takeEvery(actions.onCreateConversationIfDoesNotExist, onCreateConversationIfDoesNotExist);

  yield* takeEvery(messagesActions.onCreateMessageData, onCreateMessageData);
  yield* takeLeading(messagesActions.onRemoveMessageData, onRemoveMessageData);
  yield* takeEvery(messagesActions.onCreateMessageAttachmentsIds, onCreateMessageAttachmentsIds);
  yield* takeEvery(messagesActions.onUpdateMessageReadData, onMessageRead);
  yield* takeEvery(messagesActions.onUpdateMessageReadSuccess, onMessageRead);
  yield* takeLeading(actions.onCheckUnreadMessages, onCheckUnreadMessages);

  yield* takeEvery(actions.onGetOrganizationProjectsPeople, onGetOrganizationProjectsPeople);
  yield* takeEvery(actions.onGetOrganizationProjects, onGetOrganizationProjects);
  yield* takeLeading(actions.onFetchRestoredSpaces, onFetchRestoredSpaces);
  yield* takeEvery(
    actions.onGetOrganizationProjectsHaveUnreadMessages,
    onGetOrganizationProjectsHaveUnreadMessages,
  );
  // Cancel the previous fetch. If the user has switched the workspace since then, the old response
  // would replace the settings of the current workspace.
  yield* takeLatest(actions.onGetConversationSettings, onGetConversationSettings);
  yield* takeEvery(actions.onSetProjectLatestVisit, onSetProjectLatestVisit);
}
