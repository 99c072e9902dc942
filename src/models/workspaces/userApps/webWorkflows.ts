import { Map as Table } from "immutable";
import { VendaroClient } from "@/client/serviceContainer";
import { usersActions } from "@/models/accounts/users/actions";
import { getThumbnailUrl } from "@/models/chat/files/imageUtils";
import { uploadFile } from "@/models/chat/files/uploadFile";
import { parseObjectPeople } from "@/models/loading/people";
import { oAuthActions } from "@/models/workspaces/oauth/actions";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import type { AnyAction } from "@/store/actions";
import { edit, send } from "@/store/edits/edit";
import { putWriteResult } from "@/store/edits/putWriteResult";
import { cps, put, select, takeEvery, takeLatestOfEach, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { parseEntities, entity, asObject, text } from "@/store/records";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { selectFromWebState } from "@/store/webState";
import { userAppsActions as actions, type UserAppsAction } from "./actions";
import { userAppsSelectors } from "./webSelectors";

const { restApiClient } = VendaroClient;

/** Creates and changes the user's apps, and adds and removes users who work on them. */
export function* userAppsWorkflows(): Workflow {
  yield* takeEvery(actions.onCreateUserApp, onCreateUserApp);
  yield* takeEvery(actions.onUpdateUserApp, onUpdateUserApp);
  yield* takeEvery(actions.onDeleteUserApp, onDeleteUserApp);
  yield* takeLatestOfEach(actions.onUploadClientThumbnail, getUploadId, onUploadClientThumbnail);
  yield* takeEvery(actions.onRegenerateClientSecret, onRegenerateClientSecret);
  yield* takeEvery(actions.onFetchUserApps, onFetchUserApps);
  yield* takeEvery(actions.onAddCollaborator, onAddCollaborator);
  yield* takeEvery(actions.onInviteCollaborator, onInviteCollaborator);
  yield* takeEvery(actions.onRemoveCollaborator, onRemoveCollaborator);
}

function* onCreateUserApp({ payload: app }: UserAppsAction<"onCreateUserApp">): Workflow {
  const appId = generateUuid("app");
  const { userId } = yield* select(selectCurrentIds);
  yield* trackRequest("createUserApp", appId, function* () {
    const { oAuthClient } = asObject(yield* cps(restApiClient.createUserApp, appId, app));
    if (oAuthClient) yield* put(actions.onCreateUserAppSuccess(appId, oAuthClient, userId));
  });
}

function* onUpdateUserApp({
  payload: { appId, app },
}: UserAppsAction<"onUpdateUserApp">): Workflow {
  yield* trackRequest("updateUserApp", appId, function* () {
    const { oAuthClient } = asObject(yield* send(restApiClient.updateUserApp, appId, app));
    if (oAuthClient) yield* putWriteResult(actions.onUpdateUserAppSuccess(appId, oAuthClient));
  });
}

function* onDeleteUserApp({ payload: { appId } }: UserAppsAction<"onDeleteUserApp">): Workflow {
  yield* trackRequest("deleteUserApp", appId, function* () {
    const clientId = yield* selectFromWebState(userAppsSelectors.selectOAuthClientIdByAppId, {
      appId,
    });
    yield* send(restApiClient.deleteUserApp, appId);
    yield* put(actions.onDeleteUserAppSuccess(appId, clientId));
  });
}

type UploadThumbnailAction = UserAppsAction<"onUploadClientThumbnail">;

/**
 * Returns the id of an upload. A new upload cancels an unfinished one with the same id. If the user
 * has chosen no file, returns an empty id, so that the app's current upload is not cancelled.
 */
const getUploadId = ({ payload: { appId, file } }: UploadThumbnailAction) => (file ? appId : "");

function* onUploadClientThumbnail({ payload: { appId, file } }: UploadThumbnailAction): Workflow {
  if (!file) return;
  const clientThumbnailUrl = getThumbnailUrl(yield* uploadFile(file));
  yield* put(actions.onUpdateUserApp(appId, { clientThumbnailUrl }));
}

function* onRegenerateClientSecret({
  payload: { oAuthClientId },
}: UserAppsAction<"onRegenerateClientSecret">): Workflow {
  yield* trackRequest("regenerateOauthClientSecret", oAuthClientId, function* () {
    const response = yield* send(restApiClient.regenerateOauthClientSecret, oAuthClientId);
    const secret = text(asObject(response).clientSecret);
    if (!secret) throw new Error("Client secret not present");
    yield* putWriteResult(actions.onRegenerateClientSecretSuccess(oAuthClientId, secret));
  });
}

function* onFetchUserApps(): Workflow {
  const { userId } = yield* select(selectCurrentIds);
  yield* trackFetch("getUserApps", userId, function* () {
    return createUserAppsActions(yield* cps(restApiClient.getUserApps));
  });
}

/** Converts the response to actions. Stored data stays if its part of the response is empty. */
function createUserAppsActions(response: unknown): readonly AnyAction[] {
  const { apps: given, usersInApps, users } = asObject(response);
  const apps = parseEntities(given);
  const changes: AnyAction[] = [];
  if (apps.length > 0) {
    const clientIds = apps.map(
      ({ id, oAuthClient }) => [id, entity(oAuthClient)?.id ?? ""] as const,
    );
    changes.push(
      oAuthActions.onBatchClientsData(apps.map(({ oAuthClient }) => oAuthClient)),
      actions.onBatchOAuthClientIdByAppId(Table(clientIds)),
    );
  }
  if (Object.keys(asObject(usersInApps)).length > 0) {
    const appIds = apps.map(({ id }) => id);
    const { peopleIds, peopleRole } = parseObjectPeople(usersInApps, appIds);
    changes.push(actions.onBatchAppUserIds(peopleIds), actions.onBatchAppUsersRole(peopleRole));
  }
  if (Array.isArray(users) && users.length > 0) changes.push(usersActions.onBatchUsersData(users));
  return changes;
}

// Users who work on an app. Changes show at once, and are reverted if the service refuses them.

function* onAddCollaborator({
  payload: { appId, userId, role },
}: UserAppsAction<"onAddCollaborator">): Workflow {
  yield* trackRequest("addUserAppCollaborator", [appId, userId], function* () {
    yield* edit(
      [actions.onInviteCollaboratorSuccess(appId, userId, role)],
      () => send(restApiClient.addUserAppCollaborator, appId, userId, role),
      { revertOnFailure: true },
    );
  });
}

function* onRemoveCollaborator({
  payload: { appId, userId },
}: UserAppsAction<"onRemoveCollaborator">): Workflow {
  yield* trackRequest("removeUserAppCollaborator", [appId, userId], function* () {
    yield* edit(
      [actions.onDeleteUserInApp({ appId, userId })],
      () => send(restApiClient.removeUserAppCollaborator, appId, userId),
      { revertOnFailure: true },
    );
  });
}

function* onInviteCollaborator({
  payload: { appId, email, role },
}: UserAppsAction<"onInviteCollaborator">): Workflow {
  yield* trackRequest("inviteUserAppCollaborator", [appId, email], function* () {
    const response = yield* cps(restApiClient.inviteUserAppCollaborator, appId, email, role);
    const user = entity(asObject(response).user);
    if (!user) throw new Error("User not invited");
    return [
      usersActions.onCreateUser(user),
      actions.onInviteCollaboratorSuccess(appId, user.id, role),
    ];
  });
}
