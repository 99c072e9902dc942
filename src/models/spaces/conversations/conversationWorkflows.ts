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
import { creationBody } from "@/models/spaces/spaceWorkflows";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { edit, send } from "@/store/edits/edit";
import { cps, put, select, type Workflow } from "@/store/effects";
import { generateConversationId, generateUuid, getUuidFromCombinedIdsString } from "@/store/ids";
import type { Ids } from "@/store/lists";
import { entity, fieldsOf, listOf } from "@/store/records";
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

/** Gives some people their conversation: the one that they have, on the phone or elsewhere, or a new one. */
export function* onCreateConversationIfDoesNotExist({
  payload: { people, id },
}: ProjectsAction<"onCreateConversationIfDoesNotExist">): Workflow {
  const { userId, organizationId } = yield* select(selectCurrentIds);
  const requestType = "createConversationIfDoesNotExist";
  const objectId = generateConversationId(people, organizationId);
  // Two searches at once would both find nothing, and begin two conversations.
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
      (yield* findConversation(organizationId, people)) ??
      (yield* beginConversation(people, creation.objectId, id));
    if (found) {
      // What was refused before is on this phone alone.
      if (knownId) yield* put(projectsActions.onForgetProjects([knownId]));
      yield* put(
        projectsActions.onProjectCreateSuccess(successResult("onProjectCreateSuccess", found)),
      );
      return [requestActions.onSetRequestStatus("createProject", creation.objectId, "SUCCESS")];
    }
    // The id that follows from these people is taken by others, or refused.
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
 * Two who begin theirs at the same moment share one, as its id follows from its people. But anybody can
 * work out that id and put others under it: only the service can say whose it is.
 */
function* beginConversation(people: Ids, creationId: string, givenId?: string) {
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
    // Repeated on a bad line: under another id, the other one would begin a second conversation.
    yield* send(restApiClient.createProject, id, creationBody(project, rawProjectPeople));
    UserTracker.track(UserTrackerEvent.spaceCreated);
  };
  yield* trackRequest("createProject", creationId, begin, { isQuiet: true }); // somebody may be faster
  return yield* findConversation(organizationId, people);
}

/** Asks the service for the conversation of exactly these people. */
function* findConversation(organizationId: string, people: Ids) {
  try {
    const answer = fieldsOf(yield* cps(restApiClient.getConversation, organizationId, people));
    const conversation = entity(answer.conversation);
    return (
      conversation && {
        projectId: conversation.id,
        project: Project.from(conversation),
        projectPeople: [...people].sort(),
        projectPeopleRole: parsePeopleRoles(answer.peopleRole).peopleRole,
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
    throw error; // there may well be one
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

/** Fetches which conversations the person has hidden, and those of them that have new messages. */
export function* onGetConversationSettings(): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  const isDone = yield* trackFetch(
    "getConversationSettings",
    organizationId,
    function* () {
      const answer = yield* cps(
        restApiClient.getUserOrganizationConversationsSettings,
        organizationId,
      );
      const visibilities = Table(
        (listOf(ConversationSetting.read)(answer) ?? []).flatMap(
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
  if (!isDone || !(yield* select(selectAreSomeHidden))) return;
  yield* put(projectsActions.onGetOrganizationProjects(getHiddenConversationQueryParams));
  yield* put(projectsActions.onGetOrganizationProjectsHaveUnreadMessages());
}

const selectAreSomeHidden = (state: RootState) =>
  projectsDomainSelectors.selectIsConversationVisibleDomain(state).includes(false);
