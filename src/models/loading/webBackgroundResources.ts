import { reportError } from "@/client/reportError";
import { VendaroClient } from "@/client/serviceContainer";
import { notificationsActions } from "@/models/notifications/actions";
import { parseUnreadNotifications } from "@/models/notifications/parseUnreadNotifications";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { batchActions } from "@/store/batchActions";
import { cps, delay, put, select, type Workflow } from "@/store/effects";
import {
  anything,
  defineRecord,
  field,
  isObject,
  listOf,
  text,
  type RecordOf,
} from "@/store/records";
import { successResult } from "@/store/results/createActionResult";
import { generateTimeBetween } from "@/store/time";
import { parseObjectPeople } from "./people";

const { restApiClient } = VendaroClient;

/** Maximum random delay in milliseconds, so that not all clients send the request at once. */
const backgroundResourcesMaxDelay = 10_000;

const BackgroundResources = defineRecord({
  unreadNotifications: field(listOf(anything), []),
  projects: field(listOf(anything), []),
  projectsPeople: field((people) => (isObject(people) ? people : undefined), {}),
  projectIdsWithUnreadMessages: field(listOf(text), []),
});

/** Fetches the spaces, their members and the unread notifications again, after a random delay. */
export function* onInitBackgroundResources(): Workflow {
  yield* delay(generateTimeBetween(0, backgroundResourcesMaxDelay));
  const { selectCurrentOrganizationId } = organizationsSelectors;
  const organizationId = yield* select(selectCurrentOrganizationId);
  if (!organizationId) return;
  try {
    const response = yield* cps(restApiClient.getBackgroundResources, organizationId);
    // Ignore the response if the user has switched to another workspace since the request.
    if ((yield* select(selectCurrentOrganizationId)) !== organizationId) return;
    yield* put(batchActions(createResourceActions(BackgroundResources.from(response))));
  } catch (error) {
    reportError(error);
  }
}

/** Creates actions for the data in the response. Other stored data does not change. */
function createResourceActions({
  unreadNotifications,
  projects,
  projectsPeople,
  projectIdsWithUnreadMessages,
}: RecordOf<typeof BackgroundResources>) {
  const idsWithPeople = Object.keys(projectsPeople);
  const { peopleIds, peopleRole } = parseObjectPeople(projectsPeople, idsWithPeople);
  const type = "onFetchUnreadNotificationsSuccess";
  return [
    ...(projects.length > 0 ? [projectsActions.onBatchProjects(projects)] : []),
    ...(projectIdsWithUnreadMessages.length > 0
      ? [projectsActions.onSetProjectsHaveUnreadMessages(projectIdsWithUnreadMessages)]
      : []),
    ...(idsWithPeople.length > 0
      ? [
          projectsActions.onBatchProjectsPeopleIds(peopleIds),
          projectsActions.onBatchProjectsPeopleRole(peopleRole),
        ]
      : []),
    ...(unreadNotifications.length > 0
      ? [
          notificationsActions[type](
            successResult(type, parseUnreadNotifications(unreadNotifications)),
          ),
        ]
      : []),
  ];
}
