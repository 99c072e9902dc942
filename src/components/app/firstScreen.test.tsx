import { NavigationService } from "@/client/serviceContainer";
import { usersActions } from "@/models/accounts/users/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { forgetNavigationState } from "@/navigation/savedNavigationState";
import { onSignOutSuccess } from "@/store/app/actions";
import { requestActions } from "@/store/requests/actions";
import { openApp, openStack, takeTurn } from "../../../test/openApp";
import {
  annaIsSignedIn,
  appHasStarted,
  beginsIn,
  inAcme,
  isLoaded,
  joins,
} from "../../../test/start";

beforeEach(forgetNavigationState);

const { navigate, reset } = NavigationService;

const openApplicants = () => navigate("project", { projectId: "applicants" });
const openCard = () => navigate("cardDetails", { taskId: "t1" });
const nobodyIsSignedIn = usersActions.setCurrentUserId();

test.each([
  { name: "a signed-out user", news: [nobodyIsSignedIn], stack: "signIn" },
  {
    name: "a signed-out user whose last screen was a card",
    before: openCard,
    news: [nobodyIsSignedIn],
    stack: "signIn",
  },
  {
    name: "a user whose last screen was a card, when the service does not respond",
    before: openCard,
    news: isLoaded("FAILURE"),
    stack: "projectLoader cardDetails:t1",
  },
  { name: "a user with spaces", news: appHasStarted, stack: "projectLoader project:website" },
  {
    name: "a user with a conversation but no space",
    news: [
      ...annaIsSignedIn,
      ...inAcme,
      ...beginsIn({ id: "chat", projectType: "direct-chat" }),
      ...isLoaded(),
    ],
    stack: expect.stringMatching(/^projectLoader conversation:.+/),
  },
  {
    name: "a user whose workspace has no space",
    news: [...annaIsSignedIn, ...inAcme, ...isLoaded()],
    stack: "firstProjectPlaceholder",
  },
  {
    name: "a user without a workspace",
    news: [...annaIsSignedIn, ...isLoaded()],
    stack: "createNewWorkspace",
  },
  {
    name: "a user whose last screen was another space",
    before: openApplicants,
    news: appHasStarted,
    stack: "projectLoader project:applicants",
  },
  {
    name: "a user whose workspace can't be fetched after a sign-in",
    before: () => navigate("signIn"),
    news: [...annaIsSignedIn, ...isLoaded("FAILURE")],
    stack: "projectLoader",
  },
  {
    name: "a user whose workspace can't be fetched after a restart",
    before: () => reset("projectLoader"),
    news: [...annaIsSignedIn, ...isLoaded("FAILURE")],
    stack: "projectLoader",
  },
])("opens $stack at the start for $name", async ({ before, news, stack }) => {
  const { tell } = await openApp();
  if (before) await takeTurn(before);
  await tell(...news);
  expect(openStack()).toEqual(stack);
});

test("keeps a card open when other users change the first space", async () => {
  const { tell } = await openApp();
  await tell(...appHasStarted);
  await takeTurn(openCard);
  await tell(...beginsIn({ id: "applicants" }), projectsActions.onNameUpdate("website", "Site"));
  expect(openStack()).toBe("projectLoader project:website cardDetails:t1");
});

test("opens the form for a new workspace after the last one is lost, and then the new workspace", async () => {
  const { tell } = await openApp();
  await tell(
    ...appHasStarted,
    requestActions.onSetRequestStatus("getOrganizations", "anna", "SUCCESS"),
  );
  const membership = { userId: "anna", organizationId: "acme" };
  await tell(organizationsActions.onDeleteUserInOrganizationData(membership));
  expect(openStack()).toBe("createNewWorkspace");

  await tell(joins("bakery"), organizationsActions.onSetCurrentOrganizationId("bakery"));
  expect(openStack()).toBe("firstProjectPlaceholder");
  await tell(onSignOutSuccess(), nobodyIsSignedIn);
  expect(openStack()).toBe("signIn");
});
