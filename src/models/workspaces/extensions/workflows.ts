import { Map as Table } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { chatWithMeActions } from "@/models/workspaces/chatWithMe/actions";
import { getInvitationTokenFromExtensionsData } from "@/models/workspaces/chatWithMe/invitationToken";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { edit, send } from "@/store/edits/edit";
import { cps, put, select, takeEvery, takeLatest, waitFor, type Workflow } from "@/store/effects";
import { getMapOfRecords } from "@/store/lists";
import { parseEntities } from "@/store/records";
import { requestSelectors } from "@/store/requests/selectors";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { extensionsActions, type ExtensionsAction } from "./actions";
import {
  extensionEnabledStatusField,
  generateExtensionCustomFieldId,
  generateExtensionCustomFieldKey,
  getCustomFieldsMap,
} from "./customFieldIds";
import { Extension } from "./Extension";
import { EnabledStatus, ExtensionNamespace, FieldType, TargetType } from "./extensionEnums";
import { extensionsSelectors } from "./selectors";

const { restApiClient } = VendaroClient;
const { selectCurrentUserInOrganizationId } = organizationPeopleSelectors;

/** Enables extensions, and handles their data about workspaces, users, spaces and cards. */
export function* extensionsWorkflows(): Workflow {
  const actions = extensionsActions;
  yield* takeLatest(actions.onInit, onInit);
  // Don't use `takeLatest`. When two boards need the same extensions, only the first board's action
  // sends a request. The second action must not cancel it.
  yield* takeEvery(actions.onFetchOrganizationExtensions, onFetchOrganizationExtensions);
  yield* takeEvery(
    actions.onSetIsExtensionEnabledForOrganization,
    onSetIsExtensionEnabledForOrganization,
  );
  yield* takeEvery(actions.onSetIsExtensionEnabledForSpace, onSetIsExtensionEnabledForSpace);
  yield* takeEvery(actions.onSetExtensionEnabledStatus, onSetExtensionEnabledStatus);
  yield* takeEvery(actions.onSetExtensionCustomFieldValue, onSetExtensionCustomFieldValue);
  yield* takeEvery(actions.onFetchCustomFields, onFetchCustomFields);
  yield* takeEvery(actions.onFetchCustomRelation, onFetchCustomRelation);
}

function* onInit(): Workflow {
  // If a push message has opened the workspace, this id arrives only with the list of users.
  yield* waitFor(selectCurrentUserInOrganizationId);
  const membershipId = (yield* select(selectCurrentUserInOrganizationId)) ?? "";
  yield* put(extensionsActions.onFetchCustomFields(TargetType.USER_IN_ORGANIZATION, membershipId));
  yield* put(chatWithMeActions.onFetchInvitationToken());
}

/** Fetches extensions and whether the workspace has enabled them, unless this data is loaded. */
function* onFetchOrganizationExtensions({
  payload: { extensionNamespaces },
}: ExtensionsAction<"onFetchOrganizationExtensions">): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  const namespaces = extensionNamespaces.join(",");
  const request = {
    requestType: "getOrganizationExtensions",
    objectId: [organizationId, namespaces],
  } as const;
  if (!(yield* select(requestSelectors.selectIsRequestRepeatable, request))) return;
  const fetchExtensions = function* () {
    const response = yield* cps(restApiClient.getOrganizationExtensions, organizationId, {
      namespaces,
    });
    const extensions = parseEntities(response);
    const isEnabled = Table(
      extensions.map(({ id, status }) => [id, status === EntityStatus.EXISTS]),
    );
    const data = {
      organizationExtensions: getMapOfRecords(extensions, (extension) => Extension.from(extension)),
      isExtensionEnabledForOrganization: Table([[organizationId, isEnabled]]),
    };
    yield* put(
      extensionsActions.onFetchOrganizationExtensionsSuccess(
        successResult("onFetchOrganizationExtensionsSuccess", data),
      ),
    );
  };
  // Repeat the fetch after a failure, because boards show no estimates without it.
  yield* trackFetch(request.requestType, request.objectId, fetchExtensions, { isVital: true });
}

/** Enables an extension for all spaces of a workspace, or disables it. */
function* onSetIsExtensionEnabledForOrganization({
  payload,
}: ExtensionsAction<"onSetIsExtensionEnabledForOrganization">): Workflow {
  const { extensionId, organizationId, isEnabled } = payload;
  const requestType = "updateExtensionStatusInOrganization";
  const isDone = yield* trackRequest(requestType, organizationId, function* () {
    if (isEnabled) {
      const { ENABLE_FOR_ALL_SPACES } = EnabledStatus;
      yield* put(createEnabledStatusAction(extensionId, organizationId, ENABLE_FOR_ALL_SPACES));
    }
    const switched = extensionsActions.onSetIsExtensionEnabledForOrganizationSuccess(
      successResult("onSetIsExtensionEnabledForOrganizationSuccess", payload),
    );
    const status = isEnabled ? EntityStatus.EXISTS : EntityStatus.DELETED;
    yield* edit([switched], () =>
      send(restApiClient[requestType], organizationId, extensionId, status),
    );
  });
  if (!isDone) return;
  const extensionName = yield* select(extensionsSelectors.selectExtensionName, { extensionId });
  UserTracker.track(UserTrackerEvent.addonStatusChanged, { isEnabled, extensionName });
}

const createEnabledStatusAction = (
  extensionId: string,
  organizationId: string,
  status: EnabledStatus,
) =>
  extensionsActions.onSetExtensionCustomFieldValue(
    extensionId,
    TargetType.ORGANIZATION,
    organizationId,
    FieldType.ENABLED_STATUS,
    status,
  );

function* onSetExtensionEnabledStatus({
  payload: { extensionId, organizationId, enabledStatus },
}: ExtensionsAction<"onSetExtensionEnabledStatus">): Workflow {
  yield* put(createEnabledStatusAction(extensionId, organizationId, enabledStatus));
}

function* onSetIsExtensionEnabledForSpace({
  payload: { extensionId, spaceId, isEnabled },
}: ExtensionsAction<"onSetIsExtensionEnabledForSpace">): Workflow {
  const namespace = yield* getExtensionNamespace(extensionId);
  const field = extensionEnabledStatusField(namespace, TargetType.PROJECT);
  if (!field) throw new Error(`Spaces have no switch for ${namespace}`);
  yield* put(
    extensionsActions.onSetExtensionCustomFieldValue(
      extensionId,
      TargetType.PROJECT,
      spaceId,
      field,
      isEnabled,
    ),
  );
}

function* onSetExtensionCustomFieldValue(
  action: ExtensionsAction<"onSetExtensionCustomFieldValue">,
): Workflow {
  const { extensionId, targetType, targetId, fieldType, value, showAlert } = action.payload;
  yield* trackRequest(
    "updateCustomFields",
    generateExtensionCustomFieldId(extensionId, targetType, targetId, fieldType),
    function* () {
      const namespace = yield* getExtensionNamespace(extensionId);
      const key = generateExtensionCustomFieldKey(namespace, fieldType);
      yield* edit([action], () =>
        send(restApiClient.updateCustomFields, targetType, targetId, { [key]: value }),
      );
    },
    { data: action.payload, showAlert },
  );
}

function* getExtensionNamespace(extensionId: string): Workflow<ExtensionNamespace> {
  const namespace = yield* select(extensionsSelectors.selectExtensionNamespace, { extensionId });
  if (!namespace) throw new Error(`The extension ${extensionId} is not known`);
  return namespace;
}

function* onFetchCustomFields({
  payload: { targetType, targetId },
}: ExtensionsAction<"onFetchCustomFields">): Workflow {
  yield* trackFetch(
    "getCustomFields",
    [targetType, targetId],
    function* () {
      const response = yield* cps(restApiClient.getCustomFields, targetType, targetId);
      const customFields = getCustomFieldsMap(response, targetType);
      yield* put(extensionsActions.onBatchCustomFieldValues(customFields));
    },
    { data: { targetType, targetId }, isVital: true },
  );
}

/** Fetches further records of an extension. Stores only the token of the user's invitation link. */
function* onFetchCustomRelation({
  payload: { namespace, targetType, targetId },
}: ExtensionsAction<"onFetchCustomRelation">): Workflow {
  yield* trackFetch(
    "fetchCustomRelation",
    [namespace, targetType, targetId],
    function* () {
      const response = yield* cps(
        restApiClient.getExtensionRelation,
        namespace,
        targetType,
        targetId,
      );
      if (namespace !== ExtensionNamespace.CHAT_WITH_ME) return;
      const token = getInvitationTokenFromExtensionsData(response);
      if (token) yield* put(chatWithMeActions.onFetchInvitationTokenSuccess(token));
    },
    { data: { targetType, targetId } },
  );
}
