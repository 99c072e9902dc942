/** Names of all screens, and of the navigators that contain them. */
export const Routes = {
  AUTH_FLOW: "authFlow",
  SIGN_IN: "signIn",
  SIGN_UP: "signUp",
  FORGOT_PASSWORD: "forgotPassword",
  FORGOT_PASSWORD_COMPLETED: "forgotPasswordCompleted",
  CREATE_NEW_WORKSPACE: "createNewWorkspace",
  GOOGLE_SIGN_UP: "googleSignUp",
  MAIN_FLOW_DRAWER: "mainFlowDrawer",
  MAIN_FLOW_STACK: "mainFlowStack",
  PROFILE: "profile",
  USER_SETTINGS_NAVIGATION: "userSettingsNavigation",
  WORKSPACE_MANAGEMENT: "workspaceManagement",
  TEAM_MANAGEMENT: "teamManagement",
  INVITE_TO_WORKSPACE: "inviteToWorkspace",
  NOTIFICATIONS_CENTER: "notificationsCenter",
  NOTIFICATION_SETTINGS: "notificationSettings",
  CHANGE_PASSWORD: "changePassword",
  SUPPORT: "support",
  CARD_DETAILS: "cardDetails",
  CARD_DESCRIPTION: "cardDescription",
  MANAGE_CARD_ASSIGNEES: "manageCardAssignees",
  MANAGE_CARD_ASSIGNEES_ADD: "manageCardAssigneesAdd",
  PROJECT: "project",
  CONVERSATION: "conversation",
  PROJECT_SETTINGS: "projectSettings",
  PROJECT_MEMBERS: "projectMembers",
  PROJECT_MEMBERS_ADD: "projectMembersAdd",
  PROJECT_LOADER: "projectLoader",
  FIRST_PROJECT_PLACEHOLDER: "firstProjectPlaceholder",
  CREATE_SPACE: "createSpace",
  CREATE_SPACE_COLOR: "createSpaceColor",
  CREATE_SPACE_PRIVACY: "createSpacePrivacy",
  CREATE_SPACE_MEMBERS: "createSpaceMembers",
  CREATE_SPACE_MEMBER_ADD: "createSpaceMemberAdd",
  MANAGE_SPACE: "manageSpace",
  MANAGE_SPACE_MEMBERS: "manageSpaceMembers",
  MANAGE_SPACE_MEMBER_ADD: "manageSpaceMemberAdd",
  MANAGE_SPACE_COLOR: "manageSpaceColor",
  MANAGE_SPACE_PRIVACY: "manageSpacePrivacy",
  MANAGE_SPACE_CHAT_NOTIFICATIONS: "manageSpaceChatNotifications",
  CONVERT_MESSAGE_TO_CARD: "convert_message_to_card",
} as const;
export type RouteName = (typeof Routes)[keyof typeof Routes];
/** Names of the screens, without the three navigators that contain them. */
export type ScreenName = Exclude<RouteName, "authFlow" | "mainFlowDrawer" | "mainFlowStack">;

interface AllParams {
  readonly projectId: string;
  readonly conversationId: string;
  readonly taskId: string;
  readonly messageId: string;
  readonly userEmail: string;
  /** Tab that is selected when the space opens. */
  readonly selectedTab: string;
  readonly openCardComments: boolean;
  /** Name of the route itself. Only set if the user opened the route from a push notification. */
  readonly routeName: string;
}

type Optional<Name extends keyof AllParams> = {
  readonly [Param in Name]?: AllParams[Param] | undefined;
};

type Params<Required extends keyof AllParams, Others extends keyof AllParams = never> = Pick<
  AllParams,
  Required
> &
  Optional<Others>;

/** Missing if the user opened a card from a notification that lacks the space's id. */
type OptionalProjectId = { readonly projectId?: string | null | undefined };

/** Parameters by route. The screen receives them as props. Other routes have no parameters. */
interface RouteParams {
  readonly forgotPassword: Optional<"userEmail"> | undefined;
  readonly forgotPasswordCompleted: Params<"userEmail">;
  readonly project: Params<"projectId", "selectedTab" | "routeName">;
  readonly conversation: Params<"conversationId", "selectedTab" | "routeName">;
  readonly cardDetails: OptionalProjectId & Params<"taskId", "openCardComments" | "routeName">;
  readonly cardDescription: Params<"taskId">;
  readonly manageCardAssignees: Params<"taskId">;
  readonly manageCardAssigneesAdd: Params<"taskId">;
  readonly projectSettings: Params<"projectId">;
  readonly projectMembers: Params<"projectId">;
  readonly projectMembersAdd: Params<"projectId">;
  readonly manageSpace: Params<"projectId">;
  readonly manageSpaceMembers: Params<"projectId">;
  readonly manageSpaceMemberAdd: Params<"projectId">;
  readonly manageSpaceColor: Params<"projectId">;
  readonly manageSpacePrivacy: Params<"projectId">;
  readonly manageSpaceChatNotifications: Params<"projectId">;
  readonly convert_message_to_card: Params<"messageId" | "projectId">;
}

export type ParamsOf<Name extends ScreenName> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : undefined;

/** Parameters for code that handles any route. Each of them may be missing. */
export type AnyParams = OptionalProjectId & Optional<Exclude<keyof AllParams, "projectId">>;
