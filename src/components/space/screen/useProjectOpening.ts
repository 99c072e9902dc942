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

/** A space is opened by its id, and a conversation mostly by that of its people. */
export interface ProjectRouteParams {
  readonly projectId?: string;
  readonly conversationId?: string;
}

interface Opening {
  /** Absent until there is something to show. */
  readonly projectId?: string | undefined;
  /** Why there never will be. */
  readonly failure?: string;
}

export function useProjectOpening({ projectId, conversationId }: ProjectRouteParams): Opening {
  const foundId = useSelector((state) =>
    projectsSelectors.selectProjectIdByConversationId(state, { conversationId }),
  );
  const openId = conversationId ? foundId : projectId;
  const isMissing = useIsConversationMissing(openId ? undefined : conversationId);
  const creation = useSelector((state) => selectCreationStatus(state, { projectId: openId }));
  const isForbidden = useSelector((state) => selectIsForbidden(state, openId));

  if (isMissing) return { failure: i18n.t("We can't open this conversation.") };
  if (isForbidden) return { failure: i18n.t("You don't have access to this space.") };
  // The service does not know it yet, and would refuse to tell of it.
  if (creation === RequestStatus.LOADING) return {};
  return creation === RequestStatus.FAILURE
    ? { failure: i18n.t("Something went wrong and we can’t create your project") }
    : { projectId: openId };
}

/**
 * Whoever has left a private space, or was removed from it, sees it no more. Before the service has
 * told of its people, the phone can't judge that.
 */
function selectIsForbidden(state: RootState, projectId: string | undefined): boolean {
  const request = { requestType: projectWithPeopleRequestType, objectId: projectId };
  return (
    !projectsSelectors.selectHasAccessToProject(state, { projectId }) &&
    selectIsAnswered(state, request)
  );
}

/** What got lost on the way is asked for again. */
const selectIsAnswered = (state: RootState, request: RequestProps): boolean =>
  requestSelectors.selectRequestIsSuccess(state, request) ||
  requestSelectors.selectRequestIsRefused(state, request);

/**
 * Whether all ways to find a conversation have failed. One that the person has begun is looked up by
 * its people. For any other the workspace's hidden conversations are fetched, if the start knew of none.
 */
function useIsConversationMissing(conversationId: string | undefined): boolean {
  const dispatch = useDispatch();
  const organizationId = useSelector(organizationsSelectors.selectCurrentOrganizationId);
  const lookUp = {
    requestType: "createConversationIfDoesNotExist",
    objectId: conversationId,
  } as const;
  const isSought = useSelector((state) => !!requestSelectors.selectRequestStatus(state, lookUp));
  const isRefused = useSelector((state) => requestSelectors.selectRequestIsRefused(state, lookUp));
  const areOthersKnown = useSelector((state) =>
    selectIsAnswered(state, {
      requestType: fetchOrganizationProjectsRequestType,
      objectId: organizationId,
    }),
  );
  const areHiddenKnown = useSelector((state) =>
    selectIsAnswered(state, {
      requestType: getHiddenConversationsRequestType,
      objectId: organizationId,
    }),
  );

  const isElsewhere = !!conversationId && !isSought && areOthersKnown;
  const shouldFetchHidden = isElsewhere && !areHiddenKnown;
  useEffect(() => {
    if (shouldFetchHidden) {
      dispatch(projectsActions.onGetOrganizationProjects(getHiddenConversationQueryParams));
    }
  }, [shouldFetchHidden, dispatch]);

  return isRefused || (isElsewhere && areHiddenKnown);
}
