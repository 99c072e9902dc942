import { useEffect } from "react";
import { i18n } from "@/i18n/i18nSetup";
import {
  fetchOrganizationProjectsRequestType,
  getHiddenConversationQueryParams,
  getHiddenConversationsRequestType,
  projectWithPeopleRequestType,
} from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { selectCreationStatus } from "@/models/spaces/projects/creationSelectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { RequestStatus } from "@/store/requests/requestEnums";
import { requestSelectors, type RequestProps } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector } from "@/store/views";

/** Conversations are usually opened by `conversationId`, which is derived from the members' IDs. */
export interface ProjectRouteParams {
  readonly projectId?: string;
  readonly conversationId?: string;
}

interface ResolvedProject {
  /** ID of the space or conversation to show. Undefined while it is loading or can't be opened. */
  readonly projectId?: string | undefined;
  /** Error message, if the space or conversation can't be opened. */
  readonly failure?: string;
}

export function useResolvedProject({
  projectId,
  conversationId,
}: ProjectRouteParams): ResolvedProject {
  const foundId = useSelector((state) =>
    projectsSelectors.selectProjectIdByConversationId(state, { conversationId }),
  );
  const openId = conversationId ? foundId : projectId;
  const isMissing = useIsConversationMissing(openId ? undefined : conversationId);
  const creation = useSelector((state) => selectCreationStatus(state, { projectId: openId }));
  const isForbidden = useSelector((state) => selectIsAccessForbidden(state, openId));

  if (isMissing) return { failure: i18n.t("We can't open this conversation.") };
  if (isForbidden) return { failure: i18n.t("You don't have access to this space.") };
  // Wait until the service has created the space or conversation. A fetch would fail before that.
  if (creation === RequestStatus.LOADING) return {};
  return creation === RequestStatus.FAILURE
    ? { failure: i18n.t("Something went wrong and we can’t create your project") }
    : { projectId: openId };
}

/**
 * Whether the user has no access to a space, for example after leaving a private space. Returns
 * false until the members of the space have been fetched, because access depends on them.
 */
function selectIsAccessForbidden(state: RootState, projectId: string | undefined): boolean {
  const request = { requestType: projectWithPeopleRequestType, objectId: projectId };
  return (
    !projectsSelectors.selectHasAccessToProject(state, { projectId }) &&
    selectHasResponse(state, request)
  );
}

/** Whether the request was accepted or refused. Requests without a response are repeated. */
const selectHasResponse = (state: RootState, request: RequestProps): boolean =>
  requestSelectors.selectRequestIsSuccess(state, request) ||
  requestSelectors.selectRequestIsRefused(state, request);

/**
 * Whether a conversation can't be found. Fetches the hidden conversations if necessary. For a
 * conversation that the user has just started, uses the result of a search by its members.
 */
function useIsConversationMissing(conversationId: string | undefined): boolean {
  const dispatch = useDispatch();
  const organizationId = useSelector(organizationsSelectors.selectCurrentOrganizationId);
  const lookUp = {
    requestType: "createConversationIfDoesNotExist",
    objectId: conversationId,
  } as const;
  const isLookedUp = useSelector((state) => !!requestSelectors.selectRequestStatus(state, lookUp));
  const isRefused = useSelector((state) => requestSelectors.selectRequestIsRefused(state, lookUp));
  const areVisibleLoaded = useSelector((state) =>
    selectHasResponse(state, {
      requestType: fetchOrganizationProjectsRequestType,
      objectId: organizationId,
    }),
  );
  const areHiddenLoaded = useSelector((state) =>
    selectHasResponse(state, {
      requestType: getHiddenConversationsRequestType,
      objectId: organizationId,
    }),
  );

  const mayBeHidden = !!conversationId && !isLookedUp && areVisibleLoaded;
  const shouldFetchHidden = mayBeHidden && !areHiddenLoaded;
  useEffect(() => {
    if (shouldFetchHidden) {
      dispatch(projectsActions.onGetOrganizationProjects(getHiddenConversationQueryParams));
    }
  }, [shouldFetchHidden, dispatch]);

  return isRefused || (mayBeHidden && areHiddenLoaded);
}
