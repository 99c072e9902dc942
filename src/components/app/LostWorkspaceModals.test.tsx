import { fireEvent, screen } from "@testing-library/react-native";
import { usersActions } from "@/models/accounts/users/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { deleteNavigationState } from "@/navigation/savedNavigationState";
import { onSignOutSuccess } from "@/store/app/actions";
import { renderApp, getOpenStack, runSteps } from "../../../test/renderApp";
import {
  appStartedActions,
  createFirstSpaceActions,
  createJoinWorkspaceAction,
} from "../../../test/startActions";

beforeEach(deleteNavigationState);

const removeAnnaAction = organizationsActions.onDeactivateUserFromOrganizationSuccess(
  "anna",
  "acme",
);
const archiveAcmeAction = organizationsActions.onUpdateOrganizationData({
  id: "acme",
  name: "acme",
  status: "archived",
});

test.each([
  {
    title: "You have been removed from the acme workspace!",
    news: removeAnnaAction,
    others: [
      createJoinWorkspaceAction("zoo"),
      createJoinWorkspaceAction("bolt"),
      ...createFirstSpaceActions({ id: "lions", organizationId: "zoo" }),
    ],
    switches: [organizationsActions.onSwitchOrganization("zoo")],
    stack: "projectLoader project:lions",
  },
  {
    title: "Workspace acme has been archived!",
    news: archiveAcmeAction,
    others: [],
    switches: [],
    stack: "signIn createNewWorkspace",
  },
])(
  "opens the screens '$stack' after the user closes the modal '$title'",
  async ({ title, news, others, switches, stack }) => {
    const { tell, actions } = await renderApp();
    await tell(...appStartedActions, ...others);
    expect(screen.queryByText("Got it!")).toBeNull();
    await tell(news);
    screen.getByText(title);

    await runSteps(() => fireEvent.press(screen.getByText("Got it!")));
    expect(screen.queryByText(title)).toBeNull();
    const { type } = organizationsActions.onSwitchOrganization;
    expect(actions.filter((action) => action.type === type)).toEqual(switches);
    expect(getOpenStack()).toBe(stack);
  },
);

test("closes the modal about a lost workspace when the session ends", async () => {
  const { tell } = await renderApp();
  await tell(...appStartedActions);
  await tell(removeAnnaAction);
  screen.getByText("Got it!");
  await tell(onSignOutSuccess(), usersActions.setCurrentUserId());
  expect(screen.queryByText("Got it!")).toBeNull();
});

test("shows no modal for a workspace that was archived before it loaded", async () => {
  const { tell } = await renderApp();
  await tell(...appStartedActions, archiveAcmeAction, removeAnnaAction);
  expect(screen.queryByText("Got it!")).toBeNull();
});
