import { fireEvent, screen } from "@testing-library/react-native";
import { usersActions } from "@/models/accounts/users/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { forgetNavigationState } from "@/navigation/savedNavigationState";
import { onSignOutSuccess } from "@/store/app/actions";
import { openApp, openStack, takeTurn } from "../../../test/openApp";
import { appHasStarted, beginsIn, joins } from "../../../test/start";

beforeEach(forgetNavigationState);

const isRemoved = organizationsActions.onDeactivateUserFromOrganizationSuccess("anna", "acme");
const isArchived = organizationsActions.onUpdateOrganizationData({
  id: "acme",
  name: "acme",
  status: "archived",
});

test.each([
  {
    title: "You have been removed from the acme workspace!",
    news: isRemoved,
    others: [joins("zoo"), joins("bolt"), ...beginsIn({ id: "lions", organizationId: "zoo" })],
    switches: [organizationsActions.onSwitchOrganization("zoo")],
    stack: "projectLoader project:lions",
  },
  {
    title: "Workspace acme has been archived!",
    news: isArchived,
    others: [],
    switches: [],
    stack: "signIn createNewWorkspace",
  },
])(
  "opens the next screen after the user closes the modal '$title'",
  async ({ title, news, others, switches, stack }) => {
    const { tell, actions } = await openApp();
    await tell(...appHasStarted, ...others);
    expect(screen.queryByText("Got it!")).toBeNull();
    await tell(news);
    screen.getByText(title);

    await takeTurn(() => fireEvent.press(screen.getByText("Got it!")));
    expect(screen.queryByText(title)).toBeNull();
    const { type } = organizationsActions.onSwitchOrganization;
    expect(actions.filter((action) => action.type === type)).toEqual(switches);
    expect(openStack()).toBe(stack);
  },
);

test("closes the modal about a lost workspace when the session ends", async () => {
  const { tell } = await openApp();
  await tell(...appHasStarted);
  await tell(isRemoved);
  screen.getByText("Got it!");
  await tell(onSignOutSuccess(), usersActions.setCurrentUserId());
  expect(screen.queryByText("Got it!")).toBeNull();
});

test("shows no modal for a workspace that was archived before it loaded", async () => {
  const { tell } = await openApp();
  await tell(...appHasStarted, isArchived, isRemoved);
  expect(screen.queryByText("Got it!")).toBeNull();
});
