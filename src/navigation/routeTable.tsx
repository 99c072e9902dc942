import type { ComponentType } from "react";
import type { ParamsOf, ScreenName } from "@/client/routes";
import {
  withCreateNewWorkspaceRedirect,
  withDefaultPageRedirect,
  withSignInRedirect,
} from "@/components/app/guards";
import { ProjectLoaderScreen } from "@/components/app/ProjectLoaderScreen";
import { ForgotPasswordCompletedScreen } from "@/components/credentials/forgotPassword/ForgotPasswordCompletedScreen";
import { ForgotPasswordScreen } from "@/components/credentials/forgotPassword/ForgotPasswordScreen";
import { GoogleSignUpScreen } from "@/components/credentials/googleSignUp/GoogleSignUpScreen";
import { SignInScreen } from "@/components/credentials/signIn/SignInScreen";
import { SignUpScreen } from "@/components/credentials/signUp/SignUpScreen";
import { CreateNewWorkspaceScreen } from "@/components/credentials/workspaces/CreateNewWorkspaceScreen";
import { WorkspaceManagementScreen } from "@/components/credentials/workspaces/WorkspaceManagementScreen";
import { i18mark } from "@/i18n/i18nSetup";
import { getPlatformSpecificModule } from "@/platform/platformInfo";
import { DrawerToggleButton } from "./DrawerToggleButton";
import { buttonPlaceholder, placeholder } from "./placeholder";

/** What a route shows. Each view finds the route's params among its properties. */
export interface RouteRow<Params extends object = object> {
  readonly Screen: ComponentType<Params>;
  /** A text, or a view of its own. A route without a title has no header. */
  readonly title?: string | ComponentType<Params>;
  /** In place of the arrow that leads back. */
  readonly Left?: ComponentType;
  readonly Right?: ComponentType<Params> | null;
}

type Rows<Name extends ScreenName> = {
  readonly [Route in Name]: RouteRow<ParamsOf<Route> extends object ? ParamsOf<Route> : object>;
};

/** For whoever has to sign in first. */
const signingIn = <Params extends object>(Screen: ComponentType<Params>) =>
  withDefaultPageRedirect(withCreateNewWorkspaceRedirect(Screen));

/** For whoever is signed in and has a workspace. */
const inWorkspace = <Params extends object>(Screen: ComponentType<Params>) =>
  withSignInRedirect(withCreateNewWorkspaceRedirect(Screen));

export const authRoutes = {
  signIn: { Screen: signingIn(SignInScreen) },
  signUp: { Screen: signingIn(SignUpScreen) },
  forgotPassword: { Screen: ForgotPasswordScreen },
  forgotPasswordCompleted: { Screen: ForgotPasswordCompletedScreen },
  createNewWorkspace: { Screen: withDefaultPageRedirect(CreateNewWorkspaceScreen) },
  googleSignUp: { Screen: GoogleSignUpScreen },
} satisfies Partial<Rows<ScreenName>>;

const Bell = buttonPlaceholder("NotificationsCenterButton");
const BellOnAndroid = getPlatformSpecificModule(null, Bell);
const ProjectScreen = inWorkspace(placeholder("ProjectScreen"));
const SpaceHeaderTitle = placeholder("SpaceHeaderTitle");
const TeamMembersScreenAndroid = inWorkspace(placeholder("TeamMembersScreenAndroid"));

export const mainRoutes: Rows<Exclude<ScreenName, keyof typeof authRoutes>> = {
  projectLoader: { Screen: withSignInRedirect(ProjectLoaderScreen) },

  // Spaces and conversations
  firstProjectPlaceholder: {
    Screen: inWorkspace(placeholder("FirstProjectPlaceholderScreen")),
    title: i18mark("Create a new space"),
    Left: DrawerToggleButton,
  },
  project: {
    Screen: ProjectScreen,
    title: SpaceHeaderTitle,
    Left: DrawerToggleButton,
    Right: getPlatformSpecificModule(buttonPlaceholder("ProjectHeaderMoreButton"), Bell),
  },
  conversation: {
    Screen: ProjectScreen,
    title: SpaceHeaderTitle,
    Left: DrawerToggleButton,
    Right: Bell,
  },
  projectSettings: {
    Screen: inWorkspace(placeholder("ProjectSettingsScreen")),
    title: i18mark("Settings"),
  },
  projectMembers: { Screen: placeholder("ProjectMembersScreen"), title: i18mark("Members") },
  projectMembersAdd: {
    Screen: placeholder("ProjectMembersAddScreen"),
    title: i18mark("Add members to space"),
  },
  createSpace: {
    Screen: placeholder("CreateSpaceScreen"),
    title: i18mark("Create new space"),
    Right: buttonPlaceholder("CreateSpaceHeaderButton"),
  },
  createSpaceMembers: {
    Screen: placeholder("CreateSpaceMembersScreen"),
    title: i18mark("Space members"),
    Right: buttonPlaceholder("CreateSpaceMembersHeaderButton"),
  },
  createSpaceMemberAdd: {
    Screen: placeholder("CreateSpaceMemberAddScreen"),
    title: i18mark("Add member"),
  },
  createSpaceColor: {
    Screen: placeholder("CreateSpaceColorScreen"),
    title: i18mark("Space color"),
  },
  createSpacePrivacy: {
    Screen: placeholder("CreateSpacePrivacyScreen"),
    title: i18mark("Space privacy"),
  },
  manageSpace: { Screen: placeholder("ManageSpaceScreen"), title: i18mark("Manage space") },
  manageSpaceMembers: {
    Screen: placeholder("ManageSpaceMembersScreen"),
    title: i18mark("Space members"),
    Right: buttonPlaceholder("ManageSpaceMembersHeaderButton"),
  },
  manageSpaceMemberAdd: {
    Screen: placeholder("ManageSpaceMemberAddScreen"),
    title: i18mark("Add member"),
  },
  manageSpaceColor: {
    Screen: placeholder("ManageSpaceColorScreen"),
    title: i18mark("Space color"),
  },
  manageSpacePrivacy: {
    Screen: placeholder("ManageSpacePrivacyScreen"),
    title: i18mark("Space privacy"),
  },
  manageSpaceChatNotifications: {
    Screen: placeholder("ManageSpaceChatNotificationsScreen"),
    title: i18mark("Space chat notifications"),
  },

  // Cards
  cardDetails: {
    Screen: inWorkspace(placeholder("CardDetailsScreen")),
    title: SpaceHeaderTitle,
    Right: getPlatformSpecificModule(buttonPlaceholder("CardMoreOptionsButton"), Bell),
  },
  cardDescription: {
    Screen: placeholder("CardDescriptionScreen"),
    title: i18mark("Description"),
    Right: BellOnAndroid,
  },
  manageCardAssignees: {
    Screen: placeholder("CardAssigneesScreen"),
    title: i18mark("Card assignees"),
    Right: buttonPlaceholder("AddAssigneeHeaderButton"),
  },
  manageCardAssigneesAdd: {
    Screen: placeholder("AssignUsersScreen"),
    title: i18mark("Assign users"),
  },
  convert_message_to_card: {
    Screen: inWorkspace(placeholder("ConvertMessageToCardScreen")),
    title: i18mark("Convert message to card"),
    Right: BellOnAndroid,
  },

  // The account and the workspace
  userSettingsNavigation: {
    Screen: getPlatformSpecificModule(
      placeholder("AccountSettingsScreenIos"),
      inWorkspace(placeholder("AccountSettingsScreenAndroid")),
    ),
    title: i18mark("Account settings"),
  },
  profile: {
    Screen: getPlatformSpecificModule(
      placeholder("ProfileScreenIos"),
      inWorkspace(placeholder("ProfileScreenAndroid")),
    ),
    title: i18mark("Your profile"),
    Right: getPlatformSpecificModule(buttonPlaceholder("SaveProfileHeaderButton"), Bell),
  },
  notificationSettings: {
    Screen: inWorkspace(placeholder("NotificationSettingsScreen")),
    title: i18mark("Notifications settings"),
    Right: BellOnAndroid,
  },
  changePassword: {
    Screen: placeholder("ChangePasswordScreen"),
    title: i18mark("Change password"),
    Right: buttonPlaceholder("ChangePasswordHeaderButton"),
  },
  teamManagement: {
    Screen: getPlatformSpecificModule(
      placeholder("TeamMembersScreenIos"),
      TeamMembersScreenAndroid,
    ),
    title: i18mark("Team members"),
    Right: getPlatformSpecificModule(buttonPlaceholder("TeamMembersInviteHeaderButton"), null),
  },
  inviteToWorkspace: {
    Screen: getPlatformSpecificModule(placeholder("InviteScreenIos"), TeamMembersScreenAndroid),
    title: i18mark("Invite"),
    Right: getPlatformSpecificModule(buttonPlaceholder("InviteHeaderButton"), null),
  },
  workspaceManagement: {
    Screen: inWorkspace(WorkspaceManagementScreen),
    title: i18mark("Create or switch workspace"),
    Right: BellOnAndroid,
  },
  support: {
    Screen: placeholder("SupportScreen"),
    title: i18mark("Support"),
    Right: BellOnAndroid,
  },
  notificationsCenter: {
    Screen: placeholder("NotificationsCenterScreen"),
    title: i18mark("Notifications"),
  },
};
