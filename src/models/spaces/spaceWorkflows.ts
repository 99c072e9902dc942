import { EntityStatus } from "@/client/entityEnums";
import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { i18n } from "@/i18n/i18nSetup";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { edit, send } from "@/store/edits/edit";
import { cps, put, select, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { generateCreateProjectRequestId } from "@/store/requests/requestId";
import { getRequestTypeWithParams } from "@/store/requests/requestType";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { HumanMessageKind } from "@/store/results/actionResult";
import { successResult } from "@/store/results/createActionResult";
import { createFetchProjectSuccessAction } from "./people/createFetchProjectSuccessAction";
import { onMemberRemove } from "./people/memberWorkflows";
import { getProjectTypeByPeople, prepareProjectPeople } from "./people/projectPeople";
import { projectPeopleSelectors } from "./people/projectPeopleSelectors";
import { selectIsProjectEditable } from "./people/projectRights";
import { CREATE_SPACE_DENIED_TEXT, showPermissionAlert } from "./people/showPermissionAlert";
import { projectsActions, type ProjectChanges, type ProjectsAction } from "./projects/actions";
import { Project } from "./projects/Project";
import { getRandomProjectColor } from "./projects/ProjectColors";
import { projectFieldSelectors } from "./projects/projectFieldSelectors";

const { restApiClient } = VendaroClient;

export function* onFetchProject({
  payload: { projectId, queryParams, isQuiet },
}: ProjectsAction<"onFetchProject">): Workflow {
  const requestType = getRequestTypeWithParams("getProject", queryParams);
  yield* trackFetch(
    requestType,
    projectId,
    function* () {
      yield* put(
        createFetchProjectSuccessAction(
          yield* cps(restApiClient.getProject, projectId, queryParams),
        ),
      );
    },
    { isVital: true, isQuiet },
  );
}

/**
 * Creates and immediately shows a space or conversation. Like all edits without `revertOnFailure`,
 * it stays in the store if the service refuses it. Returns whether the service accepted it.
 */
export function* onProjectCreate({
  payload: { projectFields, projectPeople: people, isConversation },
}: ProjectsAction<"onProjectCreate">): Workflow<boolean> {
  const current = yield* select(selectCurrentIds);
  const project = Project.make({
    id: generateUuid("space"),
    name: "",
    color: getRandomProjectColor(),
    // Lists show only spaces with a workspace id.
    organizationId: current.organizationId,
    ...projectFields,
    projectType: getProjectTypeByPeople(people, isConversation),
  });
  const { id: projectId, organizationId = current.organizationId } = project;
  const objectId = generateCreateProjectRequestId(
    current.userId,
    projectId,
    projectFields.projectType ?? "",
    people ?? [],
    organizationId,
  );
  return yield* trackRequest(
    "createProject",
    objectId,
    function* () {
      const isGuest = yield* select(
        organizationPeopleSelectors.selectIsCurrentUserOrganizationGuest,
      );
      if (isGuest && !isConversation) {
        return yield* showPermissionAlert(CREATE_SPACE_DENIED_TEXT);
      }
      const { projectPeopleIds, projectPeopleRole, rawProjectPeople } = prepareProjectPeople(
        people,
        current.userId,
        projectId,
      );
      const created = projectsActions.onProjectCreateSuccess(
        successResult("onProjectCreateSuccess", {
          projectId,
          project,
          projectPeople: projectPeopleIds,
          projectPeopleRole,
          organizationId,
        }),
      );
      const body = createProjectBody({ ...project, organizationId }, rawProjectPeople);
      yield* edit([created], () => send(restApiClient.createProject, projectId, body));
      UserTracker.track(UserTrackerEvent.spaceCreated);
    },
    { data: { projectFields } },
  );
}

/** Returns the body of the request that creates a space or conversation. */
export const createProjectBody = (
  { organizationId, name, description, projectType, isPrivate, color }: Project,
  projectPeople: ReturnType<typeof prepareProjectPeople>["rawProjectPeople"],
) =>
  ({
    organizationId,
    status: EntityStatus.EXISTS,
    name,
    description,
    projectType,
    isPrivate,
    color,
    projectPeople,
  }) satisfies Record<Exclude<keyof Project, "id" | "autoJoin"> | "projectPeople", unknown>;

/** Returns whether the user may edit the space. If not, shows an alert. */
export function* checkEditPermission(projectId: string): Workflow<boolean> {
  const isEditable = yield* select(selectIsProjectEditable, { projectId });
  if (!isEditable) yield* showPermissionAlert();
  return isEditable;
}

export const createProjectEditAction = (projectId: string, changes: ProjectChanges) =>
  projectsActions.onProjectUpdateSuccess(
    successResult("onProjectUpdateSuccess", { projectId, project: Project.read(changes) }),
  );

/** Editable fields of a space. TypeScript checks that `updateProject` sends all of them. */
type EditableFields = Record<
  Exclude<keyof ProjectChanges, "id" | "organizationId" | "projectType" | "autoJoin">,
  unknown
>;

/** Sends the edits of a space. If the service refuses them, returns false, but keeps the edits. */
export function* updateProject(
  projectId: string,
  projectFields: ProjectChanges,
): Workflow<boolean> {
  const isDone = yield* trackRequest(
    "updateProject",
    projectId,
    function* () {
      const { name, description, isPrivate, color, startDate, dueDate, status } = projectFields;
      const changes = { name, description, isPrivate, color, startDate, dueDate, status };
      yield* send(restApiClient.updateProject, projectId, changes satisfies EditableFields);
    },
    { data: { projectId, projectFields } },
  );
  if (!isDone) return false;
  for (const what of Object.keys(projectFields)) {
    if (what !== "isPrivate" && what !== "status") {
      UserTracker.track(UserTrackerEvent.spaceEdited, { what });
    }
  }
  return true;
}

/** Archives a space or restores it. Removes all guests before a space is archived. */
export function* updateProjectStatus(projectId: string, fields: Partial<Project>): Workflow {
  const isArchiving = fields.status === EntityStatus.ARCHIVED;
  if (isArchiving) yield* removeProjectGuests(projectId);
  if (!(yield* updateProject(projectId, fields))) return;
  const text = i18n.t("You've successfully {{status}} Space {{projectName}}", {
    status: i18n.t(isArchiving ? "space|archived" : "space|unarchived"),
    projectName: yield* select(projectFieldSelectors.selectProjectName, { projectId }),
  });
  yield* put(popUpAlertsActions.onAddAlert(createAlertContent(HumanMessageKind.success, text)));
}

function* removeProjectGuests(projectId: string): Workflow {
  const guests = yield* select(projectPeopleSelectors.selectProjectGuests, { projectId });
  for (const userId of guests) {
    yield* onMemberRemove(projectsActions.onMemberRemove(projectId, userId));
  }
}

/** Copies a space. The copy is added to the store when the feed reports it. */
export function* onCopySpace({
  payload: { projectId, name },
}: ProjectsAction<"onCopySpace">): Workflow {
  yield* trackRequest(
    "copySpace",
    projectId,
    function* () {
      // Don't use `send` here, because a retry could create a second copy.
      yield* cps(restApiClient.copySpace, projectId, name);
    },
    { data: { projectId, name } },
  );
}
