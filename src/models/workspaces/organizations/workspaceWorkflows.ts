import { Map as Table } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import { reportError } from "@/client/reportError";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { hasErrorCode } from "@/client/serviceErrors";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { getThumbnailUrl } from "@/models/chat/files/imageUtils";
import { uploadFile } from "@/models/chat/files/uploadFile";
import { onInitModels } from "@/models/loading/startWorkflows";
import { projectsActions } from "@/models/spaces/projects/actions";
import { Project } from "@/models/spaces/projects/Project";
import { ProjectPeopleRole } from "@/models/spaces/projects/projectEnums";
import { extensionsActions } from "@/models/workspaces/extensions/actions";
import { getCustomFieldsMap } from "@/models/workspaces/extensions/customFieldIds";
import { TargetType } from "@/models/workspaces/extensions/extensionEnums";
import { popUpAlertsActions } from "@/store/alerts/actions";
import { createFailureAlert } from "@/store/alerts/requestAlerts";
import { appActions } from "@/store/app/actions";
import { send } from "@/store/edits/edit";
import { call, cps, put, select, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { entity, asObject } from "@/store/records";
import { ResponseCode } from "@/store/requests/requestEnums";
import { requestSelectors } from "@/store/requests/selectors";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { createActionResult, successResult } from "@/store/results/createActionResult";
import { organizationsActions, type OrganizationsAction } from "./actions";
import { selectCurrentIds } from "./currentIds";
import { Organization, UserInOrganizationChange } from "./Organization";
import { OrganizationPeopleRole } from "./organizationEnums";
import { organizationPeopleSelectors } from "./organizationPeopleSelectors";
import { storeWorkspaceId } from "./storedWorkspaceId";
import { workspaceOwnerArchiveError, workspaceOwnerUnarchiveError } from "./workspaceOwnerMessages";

const { restApiClient } = VendaroClient;

/** Creates a workspace and opens it. Does nothing while another workspace is being created. */
export function* onRegisterOrganization({
  payload: { organizationName, switchToNewOrganization = false },
}: OrganizationsAction<"onRegisterOrganization">): Workflow {
  const requestType = "createWorkspace" as const;
  if (yield* select(requestSelectors.selectRequestIsLoading, { requestType })) return;
  const { userId } = yield* select(selectCurrentIds);
  const code = "client.restApiClient.organizationRegister";
  yield* trackRequest(
    requestType,
    undefined,
    function* () {
      const created = yield* createWorkspace(organizationName, userId);
      yield* put(organizationsActions.onRegisterOrganizationSuccess(successResult(code, created)));
      yield* switchToNewOrganization
        ? onSwitchOrganization(
            organizationsActions.onSwitchOrganization(created.organizationId, false),
          )
        : onInitModels();
    },
    {
      data: { userId, organizationName },
      onFailure: (error) =>
        organizationsActions.onRegisterOrganizationFailure(createActionResult({ code, error })),
    },
  );
}

/**
 * The last workspace whose creation got no response. The service may have created it anyway. So the
 * next attempt with the same name uses the same id, and can't create a second workspace.
 */
let unconfirmedWorkspace:
  { readonly creationKey: string; readonly organizationId: string } | undefined;

/** Creates a workspace with a first space, and adds both to the store. */
function* createWorkspace(name: string, userId: string) {
  const newKey = `${userId} ${name}`;
  if (unconfirmedWorkspace?.creationKey !== newKey)
    unconfirmedWorkspace = { creationKey: newKey, organizationId: generateUuid("workspace") };
  const { organizationId } = unconfirmedWorkspace;
  const fields = yield* createOrFetchWorkspace(organizationId, name);
  unconfirmedWorkspace = undefined;
  const organization = entity(fields.organization);
  const sampleProject = entity(fields.sampleProject);
  const membership = entity(fields.userInOrganization);
  if (!organization || !sampleProject || !membership) {
    throw new Error("The answer lacks a part of the new workspace");
  }
  UserTracker.track(UserTrackerEvent.workspaceCreated);

  yield* call(storeWorkspaceId, organizationId);
  yield* put(organizationsActions.onSetCurrentOrganizationId(organizationId));
  yield* put(
    organizationsActions.onCreateUserInOrganizationData({
      userId,
      organizationId,
      organization,
      userInOrganization: {
        id: membership.id,
        organizationId,
        role: OrganizationPeopleRole.OWNER,
        userId,
        entityStatus: EntityStatus.EXISTS,
      },
    }),
  );
  yield* put(projectsActions.onCreateProjectData(sampleProject));
  yield* put(projectsActions.onUpdateProjectPeopleIds(sampleProject.id, [userId]));
  yield* put(
    projectsActions.onUpdateProjectPeopleRole(
      sampleProject.id,
      Table([[userId, ProjectPeopleRole.MANAGER]]),
    ),
  );
  return {
    organizationId,
    organization: Organization.from(organization),
    sampleProject: Project.from(sampleProject),
    userId,
  };
}

/** Creates a workspace, or fetches it if an earlier attempt created it but got no response. */
function* createOrFetchWorkspace(organizationId: string, name: string) {
  try {
    return asObject(yield* cps(restApiClient.createWorkspace, organizationId, { name }));
  } catch (error) {
    if (!hasErrorCode(error, ResponseCode.CONFLICT)) throw error;
    const response = asObject(yield* cps(restApiClient.getUserInitialData, organizationId));
    return {
      organization: response.currentOrganization,
      sampleProject: response.firstProject,
      userInOrganization: response.currentUserInOrganization,
    };
  }
}

export function* onSwitchOrganization({
  payload: { organizationId, showLoader = true, clearModels },
}: OrganizationsAction<"onSwitchOrganization">): Workflow {
  try {
    // Show the loading screen first. Otherwise, the new workspace would show the previous data.
    if (showLoader) yield* put(appActions.onSetAppHasLoaded(false));
    yield* call(storeWorkspaceId, organizationId);
    yield* put(appActions.onReloadModels(showLoader, clearModels));
  } catch (error) {
    reportError(error, { organizationId });
    yield* put(appActions.onSetAppHasLoaded(true));
  }
}

export function* onFetchUserOrganizations({
  payload: { userId },
}: OrganizationsAction<"onFetchUserOrganizations">): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  const storedIds = yield* select(usersSelectors.selectCurrentUserOrganizationIds);
  yield* trackFetch(
    "getOrganizations",
    userId,
    function* () {
      const response = yield* cps(restApiClient.getOrganizations);
      const { organizations, organizationsCustomFields } = asObject(response);
      const customFields = getCustomFieldsMap(organizationsCustomFields, TargetType.ORGANIZATION);
      const batch = organizationsActions.onBatchOrganizationsData(organizations, userId);
      const isUserRemoved =
        Array.isArray(organizations) &&
        storedIds.includes(organizationId) &&
        !batch.payload.organizations.has(organizationId);
      return [
        ...(isUserRemoved ? [createUserLeftAction(userId, organizationId)] : []),
        ...(batch.payload.organizations.isEmpty() ? [] : [batch]),
        ...(customFields.isEmpty()
          ? []
          : [extensionsActions.onBatchCustomFieldValues(customFields)]),
      ];
    },
    { isVital: true },
  );
}

/** Creates the action that marks a user as gone, in case the app missed the feed message. */
const createUserLeftAction = (userId: string, organizationId: string) =>
  organizationsActions.onUpdateUserInOrganizationDataSuccess(
    UserInOrganizationChange.from({
      userId,
      organizationId,
      userInOrganization: { entityStatus: EntityStatus.DELETED },
    }),
  );

export function* onUpdateWorkspaceName({
  payload: { organizationId, name },
}: OrganizationsAction<"onUpdateWorkspaceName">): Workflow {
  yield* put(organizationsActions.onUpdateWorkspace(organizationId, { name }));
}

/** Shows changed fields of a workspace immediately, and sends them to the service. */
export function* updateWorkspace(organizationId: string, fields: Partial<Organization>): Workflow {
  yield* trackRequest(
    "updateOrganization",
    organizationId,
    function* () {
      yield* put(
        organizationsActions.onUpdateWorkspaceSuccess(
          successResult("onUpdateWorkspaceSuccess", { organization: fields }),
        ),
      );
      yield* send(restApiClient.updateOrganization, organizationId, fields);
    },
    {
      data: { organizationId },
      onFailure: (error) =>
        organizationsActions.onUpdateWorkspaceFailure(
          createActionResult({ code: "onUpdateWorkspaceFailure", error }),
        ),
    },
  );
}

export function* onLogoUpload({
  payload: { file },
}: OrganizationsAction<"onLogoUpload">): Workflow {
  if (!file) return;
  try {
    const { organizationId } = yield* select(selectCurrentIds);
    const logo = getThumbnailUrl(yield* uploadFile(file));
    yield* put(organizationsActions.onUpdateWorkspace(organizationId, { logo }, true));
  } catch (error) {
    reportError(error);
    yield* createFailureAlert("onUpdateWorkspaceLogoFailure", error);
  }
}

/** Archives or restores a workspace. The feed then updates the status in the store. */
export function* onSetOrganizationStatus({
  payload: { organizationId, status },
}: OrganizationsAction<"onSetOrganizationStatus">): Workflow {
  const isOwner = yield* select(organizationPeopleSelectors.selectIsCurrentUserOrganizationOwner, {
    organizationId,
  });
  if (!isOwner) {
    const isArchiving = status !== EntityStatus.EXISTS;
    const humanMessage = isArchiving ? workspaceOwnerArchiveError : workspaceOwnerUnarchiveError;
    yield* put(popUpAlertsActions.onAddAlert({ humanMessage }));
    return;
  }
  yield* trackRequest(
    "updateOrganization",
    organizationId,
    function* () {
      yield* send(restApiClient.updateOrganization, organizationId, { status });
    },
    { data: { organizationId } },
  );
}
