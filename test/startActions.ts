import { usersActions } from "@/models/accounts/users/actions";
import { viewDataActions } from "@/models/loading/actions";
import { parseProjectViewData } from "@/models/loading/parseViewData";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { appActions } from "@/store/app/actions";
import { requestActions } from "@/store/requests/actions";
import type { RequestStatus } from "@/store/requests/requestEnums";
import { getRequestTypeWithParams } from "@/store/requests/requestType";
import { successResult } from "@/store/results/createActionResult";

// Actions that the store receives when the app starts for the test user Anna.

export const annaSignedInActions = [
  usersActions.onCreateUser({ id: "anna" }),
  usersActions.setCurrentUserId("anna"),
];

/** Adds Anna to a workspace. `organizationId` is also the name of the workspace. */
export const createJoinWorkspaceAction = (organizationId: string) =>
  organizationsActions.onCreateUserInOrganizationData({
    userId: "anna",
    organizationId,
    organization: { id: organizationId, name: organizationId },
    userInOrganization: { id: `anna in ${organizationId}`, entityStatus: "exists" },
  });

export const acmeOpenedActions = [
  createJoinWorkspaceAction("acme"),
  organizationsActions.onSetCurrentOrganizationId("acme"),
];

/** Adds another user to the workspace "acme". */
export const createColleagueAction = (id: string, firstName: string, entityStatus = "exists") =>
  organizationsActions.onCreateUserInOrganizationData({
    userId: id,
    organizationId: "acme",
    userInOrganization: { id: `${id} in acme`, entityStatus },
    user: { id, firstName, lastName: "Larsen" },
  });

interface FirstProject {
  readonly id: string;
  readonly projectType?: string;
  readonly organizationId?: string;
}

/** Adds a space or conversation to a workspace, and makes it the one that opens first there. */
export const createFirstSpaceActions = ({ organizationId = "acme", ...project }: FirstProject) => [
  projectsActions.onCreateProjectData({ organizationId, ...project }),
  projectsActions.onCreateProjectPeopleIds(project.id, ["anna", "mia"]),
  projectsActions.onGetFirstProjectSuccess(organizationId, project.id),
];

export const createAppLoadedActions = (status: RequestStatus = "SUCCESS") => [
  requestActions.onSetRequestStatus("getUserInitialData", "anna", status),
  appActions.onInitSuccess(successResult("onInitSuccess", null)),
];

/** Marks a board as loaded. Otherwise, its space shows a loading indicator. */
export const createBoardLoadedAction = (projectId: string) =>
  requestActions.onSetRequestStatus(
    getRequestTypeWithParams("getProjectViewData", { fetchArchived: false }),
    projectId,
    "SUCCESS",
  );

/** Board of the space "website". It has two lists, and a card in the first list. */
export const websiteBoardAction = viewDataActions.onFetchProjectViewDataSuccess(
  "website",
  parseProjectViewData({
    lists: [
      { id: "todo", name: "To do", projectId: "website" },
      { id: "done", name: "Done", projectId: "website", order: 1 },
    ],
    tasks: [{ id: "map", name: "Map", taskListId: "todo", projectId: "website" }],
    taskPeople: {},
    checklistsItemsBasicData: [],
  }),
);

export const appStartedActions = [
  ...annaSignedInActions,
  ...acmeOpenedActions,
  ...createFirstSpaceActions({ id: "website" }),
  ...createAppLoadedActions(),
];
