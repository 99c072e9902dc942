import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter, UserTracker } from "@/client/serviceContainer";
import { OverlayHost } from "@/components/common/overlay/OverlayHost";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { usersActions } from "@/models/accounts/users/actions";
import { filesActions } from "@/models/chat/files/actions";
import { navigationActions } from "@/models/navigation/actions";
import { notificationsActions } from "@/models/notifications/actions";
import {
  fetchOrganizationProjectsRequestType,
  organizationDirectAndGroupChatQueryParams,
} from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import type { InvitationOutcome } from "@/models/workspaces/organizations/invitationWorkflows";
import type { OrganizationPeopleRole } from "@/models/workspaces/organizations/organizationEnums";
import { getPlatformSpecificModule } from "@/platform/platformInfo";
import { domainReducers } from "@/rootReducer";
import type { AnyAction } from "@/store/actions";
import { appActions } from "@/store/app/actions";
import { createStore } from "@/store/createStore";
import { requestActions } from "@/store/requests/actions";
import type { RequestStatus } from "@/store/requests/requestEnums";
import type { RequestType } from "@/store/requests/requestType";
import { StoreProvider } from "@/store/views";
import { LeftMenu } from "./LeftMenu";
import { getOrganizationProjectsQueryParams } from "./spaces/list/spacesNavListDataHooks";

const createMemberAction = (userId: string, role: OrganizationPeopleRole = "member") =>
  organizationsActions.onCreateUserInOrganizationData({
    userId,
    organizationId: "acme",
    userInOrganization: { id: `acme ${userId}`, role, entityStatus: "exists" },
    user: { id: userId, firstName: userId, lastName: "N.", email: `${userId}@example.com` },
  });

/** Opens the side menu for Anna in the workspace "acme". The store runs no workflows. */
function openMenu(...actions: readonly AnyAction[]) {
  const store = createStore(domainReducers, function* () {});
  const { dispatch } = store;
  const dispatchOfMenu = jest.spyOn(store, "dispatch");
  /** Returns the actions that the menu has dispatched since the last call. */
  const takeActions = () => dispatchOfMenu.mock.calls.splice(0).map(([action]) => action);
  const tell = (...news: readonly AnyAction[]) => {
    news.forEach(dispatch);
    // The views update after 100 ms. The menu fetches its data after that, when the app is idle.
    for (let turn = 0; turn < 3; turn++) act(() => jest.advanceTimersByTime(100));
  };

  [
    usersActions.setCurrentUserId("Anna"),
    createMemberAction("Anna"),
    organizationsActions.onSetCurrentOrganizationId("acme"),
    appActions.onSetAppHasLoaded(true),
    navigationActions.onSetIsDrawerNavigationOpened(true),
    ...actions,
  ].forEach(dispatch);
  render(
    <StoreProvider store={store}>
      <OverlayHost>
        <LeftMenu />
      </OverlayHost>
    </StoreProvider>,
  );
  tell();
  return { tell, takeActions };
}

const pressButton = (name: string | RegExp) =>
  fireEvent.press(screen.getByRole("button", { name }));
const openSettings = () => pressButton(/^Hi Anna!/);

beforeEach(() => void jest.useFakeTimers());

test("switches from the settings back to the navigation when the menu closes", () => {
  const { tell } = openMenu();
  openSettings();
  screen.getByText("Log out");
  expect(screen.queryByText("SPACES")).toBeNull();
  tell(navigationActions.onSetIsDrawerNavigationOpened(false));
  screen.getByText("SPACES");
  expect(screen.queryByText("Log out")).toBeNull();
});

test.each([
  { role: "member", android: ["Your account", "Team settings", "Support & Feedback", "Log out"] },
  { role: "guest", android: ["Your account", "Support & Feedback", "Log out"] },
] as const)("shows the settings that are available to a $role", ({ role, android }) => {
  openMenu(createMemberAction("Anna", role));
  openSettings();
  const entriesAndHeader = screen.getAllByRole("button");
  // On iOS, the header also has a button for the notification center.
  expect(entriesAndHeader).toHaveLength(getPlatformSpecificModule(5, 2 + android.length));
  getPlatformSpecificModule(["Settings", "Log out"], android).forEach((text) =>
    screen.getByText(text),
  );
});

test("asks for confirmation before signing out during a file upload", () => {
  const { tell, takeActions } = openMenu(filesActions.onStartUpload("photo.png"));
  openSettings();
  takeActions();
  pressButton("Log out");
  pressButton("Cancel");
  tell(); // waits until the modal is hidden
  expect(takeActions()).toEqual([]);
  pressButton("Log out");
  pressButton("Log out");
  expect(takeActions()).toEqual([currentUserActions.onSignOut()]);
});

test("fetches the spaces and conversations again after a switch to another workspace", () => {
  const { tell, takeActions } = openMenu();
  const fetches = [
    notificationsActions.onFetchChatNotificationSettingsTypes(),
    projectsActions.onGetOrganizationProjects(getOrganizationProjectsQueryParams),
    projectsActions.onGetOrganizationProjects(organizationDirectAndGroupChatQueryParams),
    projectsActions.onGetConversationSettings(),
  ];
  expect(takeActions()).toEqual(fetches);

  const record = (requestType: RequestType) =>
    requestActions.onSetRequestStatus(requestType, "acme", "SUCCESS");
  expect(screen.getAllByRole("progressbar")).toHaveLength(2);
  tell(record(fetchOrganizationProjectsRequestType));
  expect(screen.getAllByRole("progressbar")).toHaveLength(1);
  screen.getByText("Anna N. (You)");

  tell(
    appActions.onSetAppHasLoaded(false),
    organizationsActions.onSetCurrentOrganizationId("bolt"),
  );
  expect(screen.getAllByRole("progressbar")).toHaveLength(2);
  expect(takeActions()).toEqual([]);
  tell(appActions.onSetAppHasLoaded(true));
  expect(takeActions()).toEqual(fetches);

  // The feed may have missed changes to any of this data.
  act(() => void AppEventEmitter.emit(AppEventType.APP_RECONNECTED));
  expect(takeActions()).toEqual(fetches);
});

test.each([
  { picked: ["Anna"], people: ["Anna"] },
  { picked: ["Mia"], people: ["Anna", "Mia"] },
  { picked: ["Mia", "Anna"], people: ["Anna", "Mia"] },
  { picked: ["Zoe", "Mia"], people: ["Anna", "Mia", "Zoe"] },
  { picked: ["Zoe", "Mia", "Zoe"], people: ["Anna", "Mia"] },
])("opens the conversation of $people when Anna selects $picked", ({ picked, people }) => {
  const { takeActions } = openMenu(createMemberAction("Mia"), createMemberAction("Zoe"));
  takeActions();
  pressButton("TEAM");
  picked.forEach((name) => fireEvent.press(screen.getByRole("radio", { name: `${name} N.` })));
  pressButton(/^Go to conversation/);
  expect(takeActions()).toEqual([projectsActions.onCreateConversationIfDoesNotExist(people)]);
});

test("offers conversations only with active members of the workspace", () => {
  openMenu(
    createMemberAction("Mia"),
    createMemberAction("Igor"),
    organizationsActions.onDeactivateUserFromOrganizationSuccess("Igor", "acme"),
    usersActions.onCreateUser({ id: "Zoe", firstName: "Zoe", lastName: "N." }), // belongs to another workspace
  );
  pressButton("TEAM");
  for (const name of ["Anna N.", "Mia N."]) screen.getByRole("radio", { name });
  expect(screen.getAllByRole("radio")).toHaveLength(2);
});

const createInvitationStatusAction = (
  status: RequestStatus,
  ...outcomes: readonly InvitationOutcome[]
) =>
  requestActions.onSetRequestStatus("inviteUsersToConversations", "acme", status, {
    data: outcomes,
  });
const miaEmail = "mia@example.com";

test.each([
  {
    name: "accepted",
    news: [createInvitationStatusAction("SUCCESS", { email: miaEmail, isInvited: true })],
    message: `You successfuly invited ${miaEmail}`,
  },
  {
    name: "refused",
    news: [createInvitationStatusAction("SUCCESS", { email: miaEmail, isInvited: false })],
    message: "Something wen't wrong. Try again later.",
  },
  {
    name: "not sent",
    news: [createInvitationStatusAction("FAILURE")],
    message: "Something wen't wrong. Try again later.",
  },
  {
    name: "still loading while another one is accepted",
    news: [createInvitationStatusAction("SUCCESS", { email: "zoe@example.com", isInvited: true })],
    message: null,
  },
])("for an invitation that is $name, shows the message: $message", ({ news, message }) => {
  const { tell } = openMenu();
  pressButton("Invite user");
  fireEvent.changeText(screen.getByLabelText("Email"), "Mia@example.com");
  pressButton("Invite");
  tell(createInvitationStatusAction("LOADING"));
  tell(...news);
  expect(screen.getByRole("alert").props["children"]).toBe(message);
});

test("ignores the outcome of an invitation after the user types another email address", () => {
  const track = jest.spyOn(UserTracker, "track");
  const { tell } = openMenu();
  pressButton("Invite user");
  fireEvent.changeText(screen.getByLabelText("Email"), miaEmail);
  pressButton("Invite");
  tell(createInvitationStatusAction("LOADING"));
  fireEvent.changeText(screen.getByLabelText("Email"), "z");
  tell(createInvitationStatusAction("SUCCESS", { email: miaEmail, isInvited: true }));
  expect(screen.getByRole("alert").props["children"]).toBeNull();
  expect(track).not.toHaveBeenCalled();
});
