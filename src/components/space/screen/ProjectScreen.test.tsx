import { fireEvent, screen } from "@testing-library/react-native";
import { NavigationService } from "@/client/serviceContainer";
import { ClientError } from "@/client/serviceErrors";
import { usersActions } from "@/models/accounts/users/actions";
import {
  fetchOrganizationProjectsRequestType,
  getHiddenConversationsRequestType,
  projectWithPeopleRequestType,
} from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { deleteNavigationState } from "@/navigation/savedNavigationState";
import type { AnyAction } from "@/store/actions";
import { generateConversationId } from "@/store/ids";
import { requestActions } from "@/store/requests/actions";
import type { RequestStatus } from "@/store/requests/requestEnums";
import type { RequestType } from "@/store/requests/requestType";
import { renderApp, getOpenStack, runSteps } from "../../../../test/renderApp";
import { appStartedActions, createColleagueAction } from "../../../../test/startActions";

beforeEach(deleteNavigationState);

const createProjectActions = (id: string, people: readonly string[], fields: object = {}) => [
  projectsActions.onCreateProjectData({ id, organizationId: "acme", ...fields }),
  projectsActions.onCreateProjectPeopleIds(id, people),
];
const storedProjectsActions = [
  ...["Mia", "Gus"].map((name) =>
    usersActions.onCreateUser({ id: name.toLowerCase(), firstName: name, lastName: "N." }),
  ),
  ...createProjectActions("garden", ["anna"], { name: "Garden" }),
  ...createProjectActions("secret", ["mia"], { isPrivate: true }),
  ...createProjectActions("own", ["anna"], { projectType: "direct-chat" }),
  ...createProjectActions("with Mia", ["anna", "mia"], { projectType: "direct-chat" }),
  ...createProjectActions("group", ["anna", "mia", "gus"], { projectType: "group-chat" }),
];
const getConversationId = (...people: readonly string[]) => generateConversationId(people, "acme");

/** `takeActions` returns the actions on projects that were dispatched since its last call. */
async function openProject(
  route: { readonly projectId: string } | { readonly conversationId: string },
  ...news: readonly AnyAction[]
) {
  const { store, tell, actions } = await renderApp();
  await tell(...appStartedActions, ...storedProjectsActions, ...news);
  actions.length = 0;
  await runSteps(() =>
    "projectId" in route
      ? NavigationService.reset("project", route)
      : NavigationService.reset("conversation", route),
  );
  const takeActions = () =>
    actions.splice(0).filter(({ type }) => type.startsWith("ProjectsModel/"));
  return { store, tell, takeActions };
}

const createVisitActions = (id: string) => [
  projectsActions.onSetProjectLatestVisit(id),
  projectsActions.onFetchProject(id, { metadata: ["projectPeople"] }),
];
const createShowConversationAction = (...people: readonly string[]) =>
  projectsActions.onSetIsConversationVisible(getConversationId(...people), true);

test.each([
  {
    name: "a space",
    route: { projectId: "garden" },
    title: "Garden",
    tabs: ["Chat", "Board"],
    told: createVisitActions("garden"),
  },
  {
    name: "the user's conversation with themselves",
    route: { conversationId: getConversationId("anna") },
    title: /\(You\)$/,
    tabs: ["Chat", "My cards"],
    told: [createShowConversationAction("anna"), ...createVisitActions("own")],
  },
  {
    name: "a direct chat by its project ID",
    route: { projectId: "with Mia" },
    title: "Mia N.",
    tabs: ["Chat", "Assigned cards"],
    told: [createShowConversationAction("anna", "mia"), ...createVisitActions("with Mia")],
  },
  {
    name: "a group chat",
    route: { conversationId: getConversationId("anna", "mia", "gus") },
    title: "Mia N., Gus N.",
    tabs: [],
    told: [createShowConversationAction("anna", "mia", "gus"), ...createVisitActions("group")],
  },
])("opens $name with its title and its tabs", async ({ route, title, tabs, told }) => {
  const { takeActions } = await openProject(route);
  screen.getByText(title);
  expect(screen.queryAllByRole("tab")).toHaveLength(tabs.length);
  tabs.forEach((name) => screen.getByRole("tab", { name }));
  expect(takeActions()).toEqual(told);
});

test("opens the board from a link while the chat of the same space is open", async () => {
  await openProject({ projectId: "garden" });
  const goToBoard = () =>
    NavigationService.navigate("project", { projectId: "garden", selectedTab: "Board" });
  for (let time = 0; time < 2; time++) {
    await runSteps(goToBoard);
    expect(screen.getByRole("tab", { selected: true })).toHaveTextContent("Board");
    fireEvent.press(screen.getByRole("tab", { name: "Chat" }));
    expect(screen.getByRole("tab", { selected: true })).toHaveTextContent("Chat");
  }
});

const createStatusAction = (requestType: RequestType, objectId: string, status: RequestStatus) =>
  requestActions.onSetRequestStatus(requestType, objectId, status);

test.each([
  {
    name: "a space",
    route: { projectId: "garden" },
    creation: "garden",
    told: createVisitActions("garden"),
  },
  {
    name: "a conversation",
    route: { conversationId: getConversationId("anna", "mia") },
    creation: "direct-chat::mia::acme",
    told: [createShowConversationAction("anna", "mia"), ...createVisitActions("with Mia")],
  },
])("shows a loader until the service has created $name", async ({ route, creation, told }) => {
  const { tell, takeActions } = await openProject(
    route,
    createStatusAction("createProject", creation, "LOADING"),
  );
  screen.getByRole("progressbar");
  expect(takeActions()).toEqual([]);
  await tell(createStatusAction("createProject", creation, "SUCCESS"));
  expect(screen.getAllByRole("tab")).toHaveLength(2);
  expect(takeActions()).toEqual(told);
});

const newConversationId = getConversationId("anna", "robo");

test("shows a new direct chat with the other user's name and a loader while offline", async () => {
  const lost = createStatusAction("createConversationIfDoesNotExist", newConversationId, "FAILURE");
  await openProject(
    { conversationId: newConversationId },
    createColleagueAction("robo", "Robo"),
    lost,
  );
  expect(screen.getByText("Robo Larsen")).toBeTruthy();
  expect(screen.getByRole("progressbar")).toBeTruthy();
});

test("shows a loader and no error when the user starts a new conversation", async () => {
  const { store } = await openProject(
    { conversationId: getConversationId("anna", "mia") },
    createStatusAction(fetchOrganizationProjectsRequestType, "acme", "SUCCESS"),
    createStatusAction(getHiddenConversationsRequestType, "acme", "SUCCESS"),
  );
  const search = createStatusAction(
    "createConversationIfDoesNotExist",
    newConversationId,
    "LOADING",
  );
  await runSteps(
    () => store.dispatch(search),
    () => NavigationService.navigate("conversation", { conversationId: newConversationId }),
  );
  expect(screen.getByRole("progressbar")).toBeTruthy();
});

test.each([
  {
    name: "a space that could not be created",
    route: { projectId: "garden" },
    refusal: createStatusAction("createProject", "garden", "FAILURE"),
  },
  {
    name: "a conversation that the service refuses",
    route: { conversationId: newConversationId },
    refusal: requestActions.onSetRequestStatus(
      "createConversationIfDoesNotExist",
      newConversationId,
      "FAILURE",
      { error: new ClientError(403, "", {}) },
    ),
  },
  {
    name: "a private space that the user has left",
    route: { projectId: "secret" },
    refusal: createStatusAction(projectWithPeopleRequestType, "secret", "SUCCESS"),
  },
])("shows a button to the main page instead of $name", async ({ route, refusal }) => {
  const { tell, takeActions } = await openProject(route);
  takeActions();
  await tell(refusal);
  expect(screen.queryAllByRole("tab")).toEqual([]);
  expect(screen.queryByRole("button", { name: "Manage space" })).toBeNull();
  await runSteps(() => fireEvent.press(screen.getByText("Go to main page")));
  expect(getOpenStack()).toBe("projectLoader project:website");
});
