import { NavigationService } from "@/client/serviceContainer";
import { usersActions } from "@/models/accounts/users/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { deleteNavigationState } from "@/navigation/savedNavigationState";
import { onSignOutSuccess } from "@/store/app/actions";
import { requestActions } from "@/store/requests/actions";
import { renderApp, getOpenStack, runSteps } from "../../../test/renderApp";
import {
  annaSignedInActions,
  appStartedActions,
  createFirstSpaceActions,
  acmeOpenedActions,
  createAppLoadedActions,
  createJoinWorkspaceAction,
} from "../../../test/startActions";

beforeEach(deleteNavigationState);

const { navigate, reset } = NavigationService;

const openApplicantsSpace = () => navigate("project", { projectId: "applicants" });
const openCard = () => navigate("cardDetails", { taskId: "t1" });
const signedOutAction = usersActions.setCurrentUserId();

test.each([
  { name: "a signed-out user", news: [signedOutAction], stack: "signIn" },
  {
    name: "a signed-out user whose last screen was a card",
    before: openCard,
    news: [signedOutAction],
    stack: "signIn",
  },
  {
    name: "a user whose last screen was a card, when the service does not respond",
    before: openCard,
    news: createAppLoadedActions("FAILURE"),
    stack: "projectLoader cardDetails:t1",
  },
  { name: "a user with spaces", news: appStartedActions, stack: "projectLoader project:website" },
  {
    name: "a user with a conversation but no space",
    news: [
      ...annaSignedInActions,
      ...acmeOpenedActions,
      ...createFirstSpaceActions({ id: "chat", projectType: "direct-chat" }),
      ...createAppLoadedActions(),
    ],
    stack: expect.stringMatching(/^projectLoader conversation:.+/),
  },
  {
    name: "a user whose workspace has no space",
    news: [...annaSignedInActions, ...acmeOpenedActions, ...createAppLoadedActions()],
    stack: "firstProjectPlaceholder",
  },
  {
    name: "a user without a workspace",
    news: [...annaSignedInActions, ...createAppLoadedActions()],
    stack: "createNewWorkspace",
  },
  {
    name: "a user whose last screen was another space",
    before: openApplicantsSpace,
    news: appStartedActions,
    stack: "projectLoader project:applicants",
  },
  {
    name: "a user whose workspace can't be fetched after a sign-in",
    before: () => navigate("signIn"),
    news: [...annaSignedInActions, ...createAppLoadedActions("FAILURE")],
    stack: "projectLoader",
  },
  {
    name: "a user whose workspace can't be fetched after a restart",
    before: () => reset("projectLoader"),
    news: [...annaSignedInActions, ...createAppLoadedActions("FAILURE")],
    stack: "projectLoader",
  },
])("at the start, opens the screens '$stack' for $name", async ({ before, news, stack }) => {
  const { tell } = await renderApp();
  if (before) await runSteps(before);
  await tell(...news);
  expect(getOpenStack()).toEqual(stack);
});

test("keeps a card open when a new space becomes the first in the list", async () => {
  const { tell } = await renderApp();
  await tell(...appStartedActions);
  await runSteps(openCard);
  await tell(
    ...createFirstSpaceActions({ id: "applicants" }),
    projectsActions.onNameUpdate("website", "Site"),
  );
  expect(getOpenStack()).toBe("projectLoader project:website cardDetails:t1");
});

test("opens the form for a new workspace when the user loses the last workspace", async () => {
  const { tell } = await renderApp();
  await tell(
    ...appStartedActions,
    requestActions.onSetRequestStatus("getOrganizations", "anna", "SUCCESS"),
  );
  const membership = { userId: "anna", organizationId: "acme" };
  await tell(organizationsActions.onDeleteUserInOrganizationData(membership));
  expect(getOpenStack()).toBe("createNewWorkspace");

  await tell(
    createJoinWorkspaceAction("bakery"),
    organizationsActions.onSetCurrentOrganizationId("bakery"),
  );
  expect(getOpenStack()).toBe("firstProjectPlaceholder");
  await tell(onSignOutSuccess(), signedOutAction);
  expect(getOpenStack()).toBe("signIn");
});
