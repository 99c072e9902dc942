import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { usersActions } from "@/models/accounts/users/actions";
import { notificationsActions } from "@/models/notifications/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { isIPhone } from "@/platform/platformInfo";
import { requestActions } from "@/store/requests/actions";
import { newId, pickedFile, testPresses } from "../../../test/press";
import { annaIsSignedIn, colleague, inAcme } from "../../../test/start";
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

const asMember = [...annaIsSignedIn, ...inAcme, colleague("mia", "Mia")];
const asOwner = [
  ...asMember,
  colleague("igor", "Igor", "deleted"),
  organizationsActions.onSetUserRole("anna", "acme", "owner"),
];

const { onUpdateNotificationSettings } = notificationsActions;

const settingsAreKnown = requestActions.onSetRequestStatus(
  "getNotificationsSettings",
  "acme",
  "SUCCESS",
);

testPresses(<NotificationSettingsScreen />, [...asMember, settingsAreKnown], {
  "Show pop up notifications ": onUpdateNotificationSettings("mobileNotifications", true),
  "Send email notifications": onUpdateNotificationSettings("emailNotifications", true),
});

testPresses(<SupportScreen />, asMember, {
  "Contact us on Messeneger": "https://vendaro.test/support",
  "Write us an email": "mailto:support@vendaro.test?subject=%5BMobile%20App%5D",
});

const save = usersActions.onUpdateUser(null, true);
const rename = [
  usersActions.onFirstNameUpdate("anna", "Anna"),
  usersActions.onLastNameUpdate("anna", "Lee"),
  save,
];
const changeNickname = [usersActions.onNicknameUpdate("anna", "ann"), save];
const changeEmail = [usersActions.onEmailUpdate("anna", "ann@vendaro.test"), save];
const invite = organizationsActions.onInviteUsersToOrganization(
  [{ email: "zoe@vendaro.test", userId: newId }],
  isIPhone,
);

if (isIPhone) {
  testPresses(<AccountSettingsScreenIos />, asMember, {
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
  testPresses(profile, asMember, {
    "Full name = Anna Lee > Save": [...rename, "back"],
    "Nickname = ann > Save": [...changeNickname, "back"],
    "Email = ann@vendaro.test > Save": [...changeEmail, "back"],
    "Change password": "changePassword",
  });

  const password = (
    <>
      <ChangePasswordHeaderButton />
      <ChangePasswordScreen />
    </>
  );
  testPresses(password, asMember, {
    "Current password = old one > New password = new one > Repeat new password = new one > Change":
      currentUserActions.onPasswordChange("old one", "new one"),
  });

  const invitation = (
    <>
      <InviteHeaderButton />
      <InviteScreenIos />
    </>
  );
  testPresses(invitation, asMember, {
    "Type an email address to invite = zoe@vendaro.test > Invite": invite,
  });

  const {
    onDeactivateUserFromOrganization,
    onReactivateUserFromOrganization,
    onResendInvitation,
    onUpdateUserRole,
  } = organizationsActions;
  testPresses(<TeamMembersInviteHeaderButton />, asMember, { Invite: "inviteToWorkspace" });
  testPresses(<TeamMembersScreenIos />, asMember, { "Mia Larsen": null });
  testPresses(<TeamMembersScreenIos />, asOwner, {
    "Mia Larsen > Resend invitation": onResendInvitation("mia"),
    "Mia Larsen > Transfer ownership > Transfer": onUpdateUserRole("mia", "acme", "owner"),
    "Mia Larsen > Disable user > Disable": onDeactivateUserFromOrganization("mia"),
    "Mia Larsen > Disable user > Cancel": [],
    "Deactivated > Igor Larsen > Reactivate user": onReactivateUserFromOrganization("igor"),
  });
} else {
  testPresses(<AccountSettingsScreenAndroid />, asMember, {
    "Profile settings": "profile",
    "Notification settings": "notificationSettings",
  });

  testPresses(<ProfileScreenAndroid />, asMember, {
    "Full name: = Anna Lee": rename,
    "Nickname: = ann": changeNickname,
    "Email: = ann@vendaro.test": changeEmail,
    "Upload photo": usersActions.onAvatarUpload(pickedFile),
    "Initials (no avatar)": usersActions.onAvatarUpdate("anna", null),
  });

  testPresses(<TeamMembersScreenAndroid />, asMember, {
    "Email = zoe@vendaro.test > Invite": invite,
  });
}
