import type { FunctionComponent } from "react";
import type { ParamsOf, ScreenName } from "@/client/routes";
import {
  withCreateNewWorkspaceRedirect,
  withDefaultPageRedirect,
  withSignInRedirect,
} from "@/components/app/redirectGuards";
import { ProjectLoaderScreen } from "@/components/app/ProjectLoaderScreen";
import { AddAssigneeHeaderButton } from "@/components/card/assignees/AddAssigneeHeaderButton";
import { AssignUsersScreen } from "@/components/card/assignees/AssignUsersScreen";
import { CardAssigneesScreen } from "@/components/card/assignees/CardAssigneesScreen";
import { CardDescriptionScreen } from "@/components/card/description/CardDescriptionScreen";
import { CardDetailsScreen } from "@/components/card/details/CardDetailsScreen";
import { CardMoreOptionsButton } from "@/components/card/options/CardMoreOptionsButton";
import { ConvertMessageToCardScreen } from "@/components/chat/convertToCard/ConvertMessageToCardScreen";
import { ForgotPasswordCompletedScreen } from "@/components/credentials/forgotPassword/ForgotPasswordCompletedScreen";
import { ForgotPasswordScreen } from "@/components/credentials/forgotPassword/ForgotPasswordScreen";
import { GoogleSignUpScreen } from "@/components/credentials/googleSignUp/GoogleSignUpScreen";
import { SignInScreen } from "@/components/credentials/signIn/SignInScreen";
import { SignUpScreen } from "@/components/credentials/signUp/SignUpScreen";
import { CreateNewWorkspaceScreen } from "@/components/credentials/workspaces/CreateNewWorkspaceScreen";
import { WorkspaceManagementScreen } from "@/components/credentials/workspaces/WorkspaceManagementScreen";
import { NotificationsCenterButton } from "@/components/notifications/bell/NotificationsCenterButton";
import { NotificationsCenterScreen } from "@/components/notifications/list/NotificationsCenterScreen";
import { AccountSettingsScreenAndroid } from "@/components/settings/account/AccountSettingsScreenAndroid";
import { AccountSettingsScreenIos } from "@/components/settings/account/AccountSettingsScreenIos";
import { NotificationSettingsScreen } from "@/components/settings/notifications/NotificationSettingsScreen";
import {
  ChangePasswordHeaderButton,
  ChangePasswordScreen,
} from "@/components/settings/profile/ChangePasswordScreen";
import { ProfileScreenAndroid } from "@/components/settings/profile/ProfileScreenAndroid";
import {
  ProfileScreenIos,
  SaveProfileHeaderButton,
} from "@/components/settings/profile/ProfileScreenIos";
import { SupportScreen } from "@/components/settings/SupportScreen";
import { InviteHeaderButton, InviteScreenIos } from "@/components/settings/team/InviteScreenIos";
import { TeamMembersScreenAndroid } from "@/components/settings/team/TeamMembersScreenAndroid";
import {
  TeamMembersInviteHeaderButton,
  TeamMembersScreenIos,
} from "@/components/settings/team/TeamMembersScreenIos";
import {
  CreateSpaceColorScreen,
  CreateSpacePrivacyScreen,
} from "@/components/space/create/CreateSpaceChoices";
import { CreateSpaceHeaderButton } from "@/components/space/create/CreateSpaceHeaderButton";
import {
  CreateSpaceMemberAddScreen,
  CreateSpaceMembersHeaderButton,
  CreateSpaceMembersScreen,
} from "@/components/space/create/CreateSpaceMembers";
import { CreateSpaceScreen } from "@/components/space/create/CreateSpaceScreen";
import { ProjectSettingsScreen } from "@/components/space/details/ProjectSettingsScreen";
import { FirstProjectPlaceholderScreen } from "@/components/space/FirstProjectPlaceholderScreen";
import { ProjectHeaderMoreButton } from "@/components/space/header/ProjectHeaderMoreButton";
import { SpaceHeaderTitle } from "@/components/space/header/SpaceHeaderTitle";
import {
  ManageSpaceChatNotificationsScreen,
  ManageSpaceColorScreen,
  ManageSpacePrivacyScreen,
} from "@/components/space/manage/ManageSpaceChoices";
import {
  ManageSpaceMemberAddScreen,
  ManageSpaceMembersHeaderButton,
  ManageSpaceMembersScreen,
} from "@/components/space/manage/ManageSpaceMembers";
import { ManageSpaceScreen } from "@/components/space/manage/ManageSpaceScreen";
import { ProjectMembersAddScreen } from "@/components/space/members/ProjectMembersAddScreen";
import { ProjectMembersScreen } from "@/components/space/members/ProjectMembersScreen";
import { ProjectScreen } from "@/components/space/screen/ProjectScreen";
import { i18mark } from "@/i18n/i18nSetup";
import { getPlatformSpecificModule } from "@/platform/platformInfo";
import { DrawerToggleButton } from "./DrawerToggleButton";

/** Returns a view. The view's file is only loaded when this function is called. */
type LazyView<Props extends object> = () => FunctionComponent<Props>;

/** Screen and header of a route. Their views receive the route's parameters as props. */
export interface RouteRow<Params extends object = object> {
  readonly screen: LazyView<Params>;
  /** Text or view in the header. A route without a title has no header. */
  readonly title?: string | LazyView<Params>;
  /** Button that replaces the back arrow. */
  readonly left?: LazyView<object>;
  readonly right?: LazyView<Params> | null;
}

type RouteRows<Name extends ScreenName> = {
  readonly [Route in Name]: RouteRow<ParamsOf<Route> extends object ? ParamsOf<Route> : object>;
};

/** Wraps a screen for signed-out users. Others see their workspace, or the form for a new one. */
const forSignedOutUsers =
  <Params extends object>(screen: LazyView<Params>): LazyView<Params> =>
  () =>
    withDefaultPageRedirect(withCreateNewWorkspaceRedirect(screen()));

/**
 * Wraps a screen that needs a workspace. Users without one are redirected to the form for a new
 * one, and users who are not signed in to the sign-in screen.
 */
const requireWorkspace =
  <Params extends object>(screen: LazyView<Params>): LazyView<Params> =>
  () =>
    withSignInRedirect(withCreateNewWorkspaceRedirect(screen()));

export const authRoutes = {
  signIn: { screen: forSignedOutUsers(() => SignInScreen) },
  signUp: { screen: forSignedOutUsers(() => SignUpScreen) },
  forgotPassword: { screen: () => ForgotPasswordScreen },
  forgotPasswordCompleted: { screen: () => ForgotPasswordCompletedScreen },
  createNewWorkspace: {
    screen: () => withSignInRedirect(withDefaultPageRedirect(CreateNewWorkspaceScreen)),
  },
  googleSignUp: { screen: () => withDefaultPageRedirect(GoogleSignUpScreen) },
} satisfies Partial<RouteRows<ScreenName>>;

const notificationsButton = () => NotificationsCenterButton;
const notificationsButtonOnAndroid = getPlatformSpecificModule(null, notificationsButton);
const projectScreen = requireWorkspace(() => ProjectScreen);
const spaceHeaderTitle = () => SpaceHeaderTitle;
const teamMembersScreenAndroid = requireWorkspace(() => TeamMembersScreenAndroid);

export const mainRoutes: RouteRows<Exclude<ScreenName, keyof typeof authRoutes>> = {
  projectLoader: { screen: () => withSignInRedirect(ProjectLoaderScreen) },

  firstProjectPlaceholder: {
    screen: requireWorkspace(() => FirstProjectPlaceholderScreen),
    title: i18mark("Create a new space"),
    left: () => DrawerToggleButton,
  },
  project: {
    screen: projectScreen,
    title: spaceHeaderTitle,
    left: () => DrawerToggleButton,
    right: getPlatformSpecificModule(() => ProjectHeaderMoreButton, notificationsButton),
  },
  conversation: {
    screen: projectScreen,
    title: spaceHeaderTitle,
    left: () => DrawerToggleButton,
    right: notificationsButton,
  },
  projectSettings: {
    screen: requireWorkspace(() => ProjectSettingsScreen),
    title: i18mark("Settings"),
  },
  projectMembers: { screen: () => ProjectMembersScreen, title: i18mark("Members") },
  projectMembersAdd: {
    screen: () => ProjectMembersAddScreen,
    title: i18mark("Add members to space"),
  },
  createSpace: {
    screen: () => CreateSpaceScreen,
    title: i18mark("Create new space"),
    right: () => CreateSpaceHeaderButton,
  },
  createSpaceMembers: {
    screen: () => CreateSpaceMembersScreen,
    title: i18mark("Space members"),
    right: () => CreateSpaceMembersHeaderButton,
  },
  createSpaceMemberAdd: {
    screen: () => CreateSpaceMemberAddScreen,
    title: i18mark("Add member"),
  },
  createSpaceColor: {
    screen: () => CreateSpaceColorScreen,
    title: i18mark("Space color"),
  },
  createSpacePrivacy: {
    screen: () => CreateSpacePrivacyScreen,
    title: i18mark("Space privacy"),
  },
  manageSpace: { screen: () => ManageSpaceScreen, title: i18mark("Manage space") },
  manageSpaceMembers: {
    screen: () => ManageSpaceMembersScreen,
    title: i18mark("Space members"),
    right: () => ManageSpaceMembersHeaderButton,
  },
  manageSpaceMemberAdd: {
    screen: () => ManageSpaceMemberAddScreen,
    title: i18mark("Add member"),
  },
  manageSpaceColor: {
    screen: () => ManageSpaceColorScreen,
    title: i18mark("Space color"),
  },
  manageSpacePrivacy: {
    screen: () => ManageSpacePrivacyScreen,
    title: i18mark("Space privacy"),
  },
  manageSpaceChatNotifications: {
    screen: () => ManageSpaceChatNotificationsScreen,
    title: i18mark("Space chat notifications"),
  },

  cardDetails: {
    screen: requireWorkspace(() => CardDetailsScreen),
    title: spaceHeaderTitle,
    right: getPlatformSpecificModule(() => CardMoreOptionsButton, notificationsButton),
  },
  cardDescription: {
    screen: () => CardDescriptionScreen,
    title: i18mark("Description"),
    right: notificationsButtonOnAndroid,
  },
  manageCardAssignees: {
    screen: () => CardAssigneesScreen,
    title: i18mark("Card assignees"),
    right: () => AddAssigneeHeaderButton,
  },
  manageCardAssigneesAdd: {
    screen: () => AssignUsersScreen,
    title: i18mark("Assign users"),
  },
  convert_message_to_card: {
    screen: requireWorkspace(() => ConvertMessageToCardScreen),
    title: i18mark("Convert message to card"),
    right: notificationsButtonOnAndroid,
  },

  userSettingsNavigation: {
    screen: getPlatformSpecificModule(
      () => AccountSettingsScreenIos,
      requireWorkspace(() => AccountSettingsScreenAndroid),
    ),
    title: i18mark("Account settings"),
  },
  profile: {
    screen: getPlatformSpecificModule(
      () => ProfileScreenIos,
      requireWorkspace(() => ProfileScreenAndroid),
    ),
    title: i18mark("Your profile"),
    right: getPlatformSpecificModule(() => SaveProfileHeaderButton, notificationsButton),
  },
  notificationSettings: {
    screen: requireWorkspace(() => NotificationSettingsScreen),
    title: i18mark("Notifications settings"),
    right: notificationsButtonOnAndroid,
  },
  changePassword: {
    screen: () => ChangePasswordScreen,
    title: i18mark("Change password"),
    right: () => ChangePasswordHeaderButton,
  },
  teamManagement: {
    screen: getPlatformSpecificModule(() => TeamMembersScreenIos, teamMembersScreenAndroid),
    title: i18mark("Team members"),
    right: getPlatformSpecificModule(() => TeamMembersInviteHeaderButton, null),
  },
  inviteToWorkspace: {
    screen: getPlatformSpecificModule(() => InviteScreenIos, teamMembersScreenAndroid),
    title: i18mark("Invite"),
    right: getPlatformSpecificModule(() => InviteHeaderButton, null),
  },
  workspaceManagement: {
    screen: requireWorkspace(() => WorkspaceManagementScreen),
    title: i18mark("Create or switch workspace"),
    right: notificationsButtonOnAndroid,
  },
  support: {
    screen: () => SupportScreen,
    title: i18mark("Support"),
    right: notificationsButtonOnAndroid,
  },
  notificationsCenter: {
    screen: () => NotificationsCenterScreen,
    title: i18mark("Notifications"),
  },
};
