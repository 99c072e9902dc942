import { Map as Table } from "immutable";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { ClientError } from "@/client/serviceErrors";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { parsePeopleRoles } from "@/models/loading/people";
import { getHiddenConversationQueryParams } from "@/models/spaces/organizationProjectsQueries";
import { getProjectTypeByPeople, prepareProjectPeople } from "@/models/spaces/people/projectPeople";
import {
  ConversationSetting,
  projectsActions,
  type ProjectsAction,
} from "@/models/spaces/projects/actions";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import { Project } from "@/models/spaces/projects/Project";
import { getRandomProjectColor } from "@/models/spaces/projects/ProjectColors";
import { createProjectBody } from "@/models/spaces/spaceWorkflows";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { edit, send } from "@/store/edits/edit";
import { cps, put, select, type Workflow } from "@/store/effects";
import { generateConversationId, generateUuid, getUuidFromCombinedIdsString } from "@/store/ids";
import type { Ids } from "@/store/lists";
import { entity, asObject, listOf } from "@/store/records";
import { requestActions } from "@/store/requests/actions";
import { ResponseCode } from "@/store/requests/requestEnums";
import { generateCreateProjectRequestId } from "@/store/requests/requestId";
import { requestSelectors } from "@/store/requests/selectors";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import type { RootState } from "@/store/rootState";
import { conversationIdSelectors } from "./conversationIdSelectors";
import { conversationSelectors } from "./conversationSelectors";

const { restApiClient } = VendaroClient;

/**
 * Makes sure that a conversation with exactly these members exists. Looks in the store first, then
 * asks the service, and creates the conversation if neither has it.
 */
export function* onCreateConversationIfDoesNotExist({
  payload: { people, id },
}: ProjectsAction<"onCreateConversationIfDoesNotExist">): Workflow {
  const { userId, organizationId } = yield* select(selectCurrentIds);
  const requestType = "createConversationIfDoesNotExist";
  const objectId = generateConversationId(people, organizationId);
  // Don't run two searches at once. Both would find nothing, and create a conversation each.
  if (yield* select(requestSelectors.selectRequestIsLoading, { requestType, objectId })) return;

  const find = function* () {
    const projectType = getProjectTypeByPeople(people, true);
    const knownId = yield* select(conversationIdSelectors.selectConversationId, { people });
    const creation = {
      requestType: "createProject" as const,
      objectId: generateCreateProjectRequestId(userId, "", projectType, people, organizationId),
    };
    const hasFailed = yield* select(requestSelectors.selectRequestIsFailure, creation);
    if (knownId && !hasFailed) return;

    const found =
      (yield* fetchConversation(organizationId, people)) ??
      (yield* createConversation(people, creation.objectId, id));
    if (found) {
      // Delete the conversation that the service refused earlier. It exists only on this device.
      if (knownId) yield* put(projectsActions.onRemoveProjects([knownId]));
      yield* put(
        projectsActions.onProjectCreateSuccess(successResult("onProjectCreateSuccess", found)),
      );
      return [requestActions.onSetRequestStatus("createProject", creation.objectId, "SUCCESS")];
    }
    // The computed id was refused or is taken by another project, so use a different id.
    const fields = {
      id: knownId ?? generateUuid("conversation"),
      organizationId,
      isPrivate: true,
      projectType,
    };
    yield* put(projectsActions.onProjectCreate(fields, people, true));
  };
  yield* trackFetch(requestType, objectId, find, { isVital: true });
}

/**
 * Creates a conversation with an id that is computed from its members, so that two users who create
 * it at the same time get the same conversation. Then fetches it, because another project may
 * already have this id. Returns undefined if the service has no conversation with these members.
 */
function* createConversation(people: Ids, creationId: string, givenId?: string) {
  const { userId, organizationId } = yield* select(selectCurrentIds);
  const hash = generateConversationId(people, organizationId);
  const id = givenId ?? getUuidFromCombinedIdsString(`conversation::${hash}`);
  const project = Project.make({
    id,
    organizationId,
    name: "",
    projectType: getProjectTypeByPeople(people, true),
    isPrivate: true,
    color: getRandomProjectColor(),
  });
  const { rawProjectPeople } = prepareProjectPeople(people, userId, id);
  const begin = function* () {
    // Use `send`, which retries until the service responds. If the app gave up, it would create the
    // conversation with a different id, and another member could create a second one.
    yield* send(restApiClient.createProject, id, createProjectBody(project, rawProjectPeople));
    UserTracker.track(UserTrackerEvent.spaceCreated);
  };
  // Show no alert for a failure, because another member may have just created the conversation.
  yield* trackRequest("createProject", creationId, begin, { isQuiet: true });
  return yield* fetchConversation(organizationId, people);
}

/** Fetches the conversation with exactly these members. Returns undefined if there is none. */
function* fetchConversation(organizationId: string, people: Ids) {
  try {
    const response = asObject(yield* cps(restApiClient.getConversation, organizationId, people));
    const conversation = entity(response.conversation);
    return (
      conversation && {
        projectId: conversation.id,
        project: Project.from(conversation),
        projectPeople: [...people].sort(),
        projectPeopleRole: parsePeopleRoles(response.peopleRole).peopleRole,
        organizationId,
      }
    );
  } catch (error) {
    if (
      error instanceof ClientError &&
      error.params.statusCode === ResponseCode.RESOURCE_NOT_FOUND
    ) {
      return undefined;
    }
    throw error; // don't return undefined, because the conversation may exist
  }
}

/** Lists a conversation in the side menu, or hides it there. */
export function* onSetIsConversationVisible({
  payload: { conversationId, isVisible },
}: ProjectsAction<"onSetIsConversationVisible">): Workflow {
  const isKnownVisible = yield* select(conversationSelectors.selectIsConversationVisible, {
    conversationId,
  });
  if (isKnownVisible === isVisible) return;
  const { organizationId } = yield* select(selectCurrentIds);
  yield* trackRequest(
    "updateConversationVisibility",
    conversationId,
    function* () {
      const change = projectsActions.onSetIsConversationVisibleSuccess(conversationId, isVisible);
      const { updateConversationVisibility } = restApiClient;
      yield* edit([change], () =>
        send(updateConversationVisibility, organizationId, conversationId, isVisible),
      );
    },
    { data: { conversationId, isVisible } },
  );
}

/**
 * Fetches which conversations the user has hidden. If there are any, fetches these conversations
 * too, because the side menu lists them while they have unread messages.
 */
export function* onGetConversationSettings(): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  const isDone = yield* trackFetch(
    "getConversationSettings",
    organizationId,
    function* () {
      const response = yield* cps(
        restApiClient.getUserOrganizationConversationsSettings,
        organizationId,
      );
      const visibilities = Table(
        (listOf(ConversationSetting.read)(response) ?? []).flatMap(
          ({ conversationHash, isVisible }) =>
            conversationHash && isVisible !== undefined ? [[conversationHash, isVisible]] : [],
        ),
      );
      return visibilities.isEmpty()
        ? []
        : [projectsActions.onBatchConversationsVisibility(visibilities)];
    },
    { isVital: true },
  );
  if (!isDone || !(yield* select(selectHasHiddenConversations))) return;
  yield* put(projectsActions.onGetOrganizationProjects(getHiddenConversationQueryParams));
  yield* put(projectsActions.onGetOrganizationProjectsHaveUnreadMessages());
}

const selectHasHiddenConversations = (state: RootState) =>
  projectsDomainSelectors.selectIsConversationVisibleDomain(state).includes(false);
