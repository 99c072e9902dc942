import { Map as Table } from "immutable";
import { doNothing } from "@/components/common/doNothing";
import { notificationsActions } from "@/models/notifications/actions";
import { createSpaceActions } from "@/models/spaces/createSpace/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { isIOS } from "@/platform/platformInfo";
import { createdId, testPresses } from "../../../test/press";
import { appStartedActions, createColleagueAction } from "../../../test/startActions";
import { CreateSpaceColorScreen, CreateSpacePrivacyScreen } from "./create/CreateSpaceChoices";
import { CreateSpaceHeaderButton } from "./create/CreateSpaceHeaderButton";
import {
  CreateSpaceMemberAddScreen,
  CreateSpaceMembersHeaderButton,
  CreateSpaceMembersScreen,
} from "./create/CreateSpaceMembers";
import { CreateSpaceScreen } from "./create/CreateSpaceScreen";
import { ProjectSettingsScreen } from "./details/ProjectSettingsScreen";
import { ProjectHeaderMoreButton } from "./header/ProjectHeaderMoreButton";
import {
  ManageSpaceChatNotificationsScreen,
  ManageSpaceColorScreen,
  ManageSpacePrivacyScreen,
} from "./manage/ManageSpaceChoices";
import {
  ManageSpaceMemberAddScreen,
  ManageSpaceMembersHeaderButton,
  ManageSpaceMembersScreen,
} from "./manage/ManageSpaceMembers";
import { ManageSpaceScreen } from "./manage/ManageSpaceScreen";
import { ProjectMembersAddScreen } from "./members/ProjectMembersAddScreen";
import { ProjectMembersScreen } from "./members/ProjectMembersScreen";
import { ProjectTabs } from "./tabs/ProjectTabs";

const space = { projectId: "website" };
const memberActions = [
  ...appStartedActions,
  createColleagueAction("mia", "Mia"),
  createColleagueAction("zoe", "Zoe"),
];
const adminActions = [
  ...memberActions,
  organizationsActions.onSetUserRole("anna", "acme", "admin"),
];
const onlyMemberActions = [
  ...adminActions,
  projectsActions.onUpdateProjectPrivacy("website", true),
  projectsActions.onUpdateProjectPeopleSuccess("website", ["anna"], Table({ anna: "manager" })),
];
const followerActions = [
  ...memberActions,
  projectsActions.onUpdateProjectFollowerIds("website", ["anna"]),
];

const {
  onColorUpdate,
  onDescriptionUpdate,
  onFollowerAdd,
  onFollowerRemove,
  onMemberAdd,
  onMemberRemove,
  onNameUpdate,
  onProjectUpdate,
  onUpdateProjectPrivacy,
} = projectsActions;

testPresses(<ProjectHeaderMoreButton {...space} />, memberActions, {
  "Manage space": "manageSpace",
});

if (isIOS) {
  testPresses(<ManageSpaceScreen {...space} />, adminActions, {
    "Space name = Shop": onNameUpdate("website", "Shop"),
    "Purpose = To sell": onDescriptionUpdate("website", "To sell"),
    "Follow Space": onFollowerAdd("website", "anna"),
    Members: "manageSpaceMembers",
    "Space Color": "manageSpaceColor",
    "Space Privacy": "manageSpacePrivacy",
    "Space Chat Notifications": "manageSpaceChatNotifications",
  });
  testPresses(<ManageSpaceScreen {...space} />, followerActions, {
    "Space name = Shop": null,
    "Purpose = To sell": null,
    "Follow Space": onFollowerRemove("website", "anna"),
  });
  testPresses(<ManageSpaceColorScreen {...space} />, adminActions, {
    Scarlet: onColorUpdate("website", "#e94149"),
  });
  testPresses(<ManageSpaceColorScreen {...space} />, memberActions, { Scarlet: null });
  testPresses(<ManageSpacePrivacyScreen {...space} />, adminActions, {
    "Public to team": onUpdateProjectPrivacy("website", false),
    Private: onUpdateProjectPrivacy("website", true),
  });
  testPresses(<ManageSpacePrivacyScreen {...space} />, memberActions, { Private: null });
  const { onSetChatNotificationSettingsType } = notificationsActions;
  testPresses(<ManageSpaceChatNotificationsScreen {...space} />, memberActions, {
    "All new messages": onSetChatNotificationSettingsType("website", "all"),
    "Just mentions": onSetChatNotificationSettingsType("website", "onlyMentions"),
    Nothing: onSetChatNotificationSettingsType("website", "nothing"),
  });
  testPresses(<ManageSpaceMembersScreen {...space} />, adminActions, {
    "Mia Larsen > Remove from space": onMemberRemove("website", "mia"),
  });
  testPresses(<ManageSpaceMembersScreen {...space} />, memberActions, { "Mia Larsen": null });
  const addMember = <ManageSpaceMembersHeaderButton {...space} />;
  testPresses(addMember, adminActions, { Add: "manageSpaceMemberAdd" });
  testPresses(addMember, memberActions, { Add: null });
  testPresses(<ManageSpaceMembersScreen {...space} />, onlyMemberActions, {
    "(You) > Remove from space > REMOVE": [onMemberRemove("website", "anna"), "projectLoader"],
  });
  testPresses(<ManageSpaceMemberAddScreen {...space} />, memberActions, {
    "Zoe Larsen": onMemberAdd("website", "zoe", "member"),
    "Type an email address or a name = Mia > Zoe Larsen": null,
  });

  const newSpace = (
    <>
      <CreateSpaceHeaderButton />
      <CreateSpaceScreen />
    </>
  );
  testPresses(newSpace, memberActions, {
    "Space name = Shop": createSpaceActions.onChangeSpaceName("Shop"),
    "Purpose = To sell": createSpaceActions.onChangeSpacePurpose("To sell"),
    "Follow Space": createSpaceActions.onChangeIsCurrentUserFollowingSpace(false),
    Members: "createSpaceMembers",
    "Space Color": "createSpaceColor",
    "Space Privacy": "createSpacePrivacy",
    Create: [
      createSpaceActions.onCreateSpace(createdId),
      createSpaceActions.onResetCreateSpaceData(),
      "project",
    ],
  });
  testPresses(<CreateSpaceColorScreen />, memberActions, {
    Scarlet: createSpaceActions.onChangeSpaceColor("#e94149"),
  });
  testPresses(<CreateSpacePrivacyScreen />, memberActions, {
    "Public to team": createSpaceActions.onChangeSpaceIsPrivate(false),
    Private: createSpaceActions.onChangeSpaceIsPrivate(true),
  });
  testPresses(<CreateSpaceMembersHeaderButton />, memberActions, { Add: "createSpaceMemberAdd" });
  testPresses(<CreateSpaceMemberAddScreen />, memberActions, {
    "Mia Larsen": createSpaceActions.onAddSpaceMember("mia"),
  });
  const withMia = [...memberActions, createSpaceActions.onAddSpaceMember("mia")];
  testPresses(<CreateSpaceMembersScreen />, withMia, {
    "Mia Larsen > Remove from space": createSpaceActions.onRemoveSpaceMember("mia"),
  });
} else {
  const tabs = <ProjectTabs {...space} selectedTab="Chat" onChangeTab={doNothing} />;
  testPresses(tabs, memberActions, {
    "More > Settings": "projectSettings",
    "More > Members": "projectMembers",
  });
  testPresses(<ProjectSettingsScreen {...space} />, adminActions, {
    "Space name = Shop": onProjectUpdate("website", { name: "Shop" }),
    "Purpose = To sell": onProjectUpdate("website", { description: "To sell" }),
    Scarlet: onProjectUpdate("website", { color: "#e94149" }),
    "Public to team": onProjectUpdate("website", { isPrivate: false }),
    Private: onProjectUpdate("website", { isPrivate: true }),
  });
  testPresses(<ProjectSettingsScreen {...space} />, memberActions, {
    "Space name = Shop": null,
    "Purpose = To sell": null,
    Scarlet: null,
    Private: null,
  });
  testPresses(<ProjectMembersScreen {...space} />, adminActions, {
    "Remove user from space > REMOVE": onMemberRemove("website", "mia"),
    "Add members to space": "projectMembersAdd",
  });
  testPresses(<ProjectMembersAddScreen {...space} />, memberActions, {
    "Zoe Larsen": [onMemberAdd("website", "zoe", "member"), "projectMembers"],
  });
}
