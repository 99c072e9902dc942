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
  { name: "nobody", news: [nobodyIsSignedIn], stack: "signIn" },
  {
    name: "nobody, on a screen of before",
    before: openCard,
    news: [nobodyIsSignedIn],
    stack: "signIn",
  },
  {
    name: "somebody on such a screen of whom the service has said nothing",
    before: openCard,
    news: isLoaded("FAILURE"),
    stack: "projectLoader cardDetails:t1",
  },
  { name: "a person with spaces", news: appHasStarted, stack: "projectLoader project:website" },
  {
    name: "a person with a conversation",
    news: [
      ...annaIsSignedIn,
      ...inAcme,
      ...beginsIn({ id: "chat", projectType: "direct-chat" }),
      ...isLoaded(),
    ],
    stack: expect.stringMatching(/^projectLoader conversation:.+/),
  },
  {
    name: "a person whose workspace has no space",
    news: [...annaIsSignedIn, ...inAcme, ...isLoaded()],
    stack: "firstProjectPlaceholder",
  },
  {
    name: "a person without a workspace",
    news: [...annaIsSignedIn, ...isLoaded()],
    stack: "createNewWorkspace",
  },
  {
    name: "a person in another space",
    before: openApplicants,
    news: appHasStarted,
    stack: "projectLoader project:applicants",
  },
  {
    name: "somebody who has signed in, and whose workspace could not be fetched",
    before: () => navigate("signIn"),
    news: [...annaIsSignedIn, ...isLoaded("FAILURE")],
    stack: "projectLoader",
  },
  {
    name: "a person whose workspace could not be fetched",
    before: () => reset("projectLoader"),
    news: [...annaIsSignedIn, ...isLoaded("FAILURE")],
    stack: "projectLoader",
  },
])("the start leads $name to $stack", async ({ before, news, stack }) => {
  const { tell } = await openApp();
  if (before) await takeTurn(before);
  await tell(...news);
  expect(openStack()).toEqual(stack);
});

test("what others change in the first space disturbs nobody in a card", async () => {
  const { tell } = await openApp();
  await tell(...appHasStarted);
  await takeTurn(openCard);
  await tell(...beginsIn({ id: "applicants" }), projectsActions.onNameUpdate("website", "Site"));
  expect(openStack()).toBe("projectLoader project:website cardDetails:t1");
});

test("whoever loses the last workspace makes a new one, and then begins there", async () => {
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
