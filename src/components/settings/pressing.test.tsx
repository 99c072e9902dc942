import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { usersActions } from "@/models/accounts/users/actions";
import { notificationsActions } from "@/models/notifications/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { isIOS } from "@/platform/platformInfo";
import { requestActions } from "@/store/requests/actions";
import { createdId, pickedFile, testPresses } from "../../../test/press";
import {
  annaSignedInActions,
  createColleagueAction,
  acmeOpenedActions,
} from "../../../test/startActions";
import { AccountSettingsScreenAndroid } from "./account/AccountSettingsScreenAndroid";
import { AccountSettingsScreenIos } from "./account/AccountSettingsScreenIos";
import { NotificationSettingsScreen } from "./notifications/NotificationSettingsScreen";
import { ChangePasswordHeaderButton, ChangePasswordScreen } from "./profile/ChangePasswordScreen";
import { ProfileScreenAndroid } from "./profile/ProfileScreenAndroid";
import { ProfileScreenIos, SaveProfileHeaderButton } from "./profile/ProfileScreenIos";
import { SupportScreen } from "./SupportScreen";
import { InviteHeaderButton, InviteScreenIos } from "./team/InviteScreenIos";
import { TeamMembersScreenAndroid } from "./team/TeamMembersScreenAndroid";
import { TeamMembersInviteHeaderButton, TeamMembersScreenIos } from "./team/TeamMembersScreenIos";

const memberActions = [
  ...annaSignedInActions,
  ...acmeOpenedActions,
  createColleagueAction("mia", "Mia"),
];
const ownerActions = [
  ...memberActions,
  createColleagueAction("igor", "Igor", "deleted"),
  organizationsActions.onSetUserRole("anna", "acme", "owner"),
];

const { onUpdateNotificationSettings } = notificationsActions;

const settingsLoadedAction = requestActions.onSetRequestStatus(
  "getNotificationsSettings",
  "acme",
  "SUCCESS",
);

testPresses(<NotificationSettingsScreen />, [...memberActions, settingsLoadedAction], {
  "Show pop up notifications ": onUpdateNotificationSettings("mobileNotifications", true),
  "Send email notifications": onUpdateNotificationSettings("emailNotifications", true),
});

testPresses(<SupportScreen />, memberActions, {
  "Contact us on Messeneger": "https://vendaro.test/support",
  "Write us an email": "mailto:support@vendaro.test?subject=%5BMobile%20App%5D",
});

const saveProfileAction = usersActions.onUpdateUser(null, true);
const changeNameActions = [
  usersActions.onFirstNameUpdate("anna", "Anna"),
  usersActions.onLastNameUpdate("anna", "Lee"),
  saveProfileAction,
];
const changeNicknameActions = [usersActions.onNicknameUpdate("anna", "ann"), saveProfileAction];
const changeEmailActions = [
  usersActions.onEmailUpdate("anna", "ann@vendaro.test"),
  saveProfileAction,
];
const invite = organizationsActions.onInviteUsersToOrganization(
  [{ email: "zoe@vendaro.test", userId: createdId }],
  isIOS,
);

if (isIOS) {
  testPresses(<AccountSettingsScreenIos />, memberActions, {
    "Your profile": "profile",
    Notifications: "notificationSettings",
    "Team members": "teamManagement",
    "Send feedback": "support",
    "Log out": currentUserActions.onSignOut(),
  });

  const profile = (
    <>
      <SaveProfileHeaderButton />
      <ProfileScreenIos />
    </>
  );
  testPresses(profile, memberActions, {
    "Full name = Anna Lee > Save": [...changeNameActions, "back"],
    "Nickname = ann > Save": [...changeNicknameActions, "back"],
    "Email = ann@vendaro.test > Save": [...changeEmailActions, "back"],
    "Change password": "changePassword",
  });

  const password = (
    <>
      <ChangePasswordHeaderButton />
      <ChangePasswordScreen />
    </>
  );
  testPresses(password, memberActions, {
    "Current password = old one > New password = new one > Repeat new password = new one > Change":
      currentUserActions.onPasswordChange("old one", "new one"),
  });

  const invitation = (
    <>
      <InviteHeaderButton />
      <InviteScreenIos />
    </>
  );
  testPresses(invitation, memberActions, {
    "Type an email address to invite = zoe@vendaro.test > Invite": invite,
  });

  const {
    onDeactivateUserFromOrganization,
    onReactivateUserFromOrganization,
    onResendInvitation,
    onUpdateUserRole,
  } = organizationsActions;
  testPresses(<TeamMembersInviteHeaderButton />, memberActions, { Invite: "inviteToWorkspace" });
  testPresses(<TeamMembersScreenIos />, memberActions, { "Mia Larsen": null });
  testPresses(<TeamMembersScreenIos />, ownerActions, {
    "Mia Larsen > Resend invitation": onResendInvitation("mia"),
    "Mia Larsen > Transfer ownership > Transfer": onUpdateUserRole("mia", "acme", "owner"),
    "Mia Larsen > Disable user > Disable": onDeactivateUserFromOrganization("mia"),
    "Mia Larsen > Disable user > Cancel": [],
    "Deactivated > Igor Larsen > Reactivate user": onReactivateUserFromOrganization("igor"),
  });
} else {
  testPresses(<AccountSettingsScreenAndroid />, memberActions, {
    "Profile settings": "profile",
    "Notification settings": "notificationSettings",
  });

  testPresses(<ProfileScreenAndroid />, memberActions, {
    "Full name: = Anna Lee": changeNameActions,
    "Nickname: = ann": changeNicknameActions,
    "Email: = ann@vendaro.test": changeEmailActions,
    "Upload photo": usersActions.onAvatarUpload(pickedFile),
    "Initials (no avatar)": usersActions.onAvatarUpdate("anna", null),
  });

  testPresses(<TeamMembersScreenAndroid />, memberActions, {
    "Email = zoe@vendaro.test > Invite": invite,
  });
}
