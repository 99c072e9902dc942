import { Map as Table } from "immutable";
import { doNothing } from "@/components/common/doNothing";
import { notificationsActions } from "@/models/notifications/actions";
import { createSpaceActions } from "@/models/spaces/createSpace/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { isIPhone } from "@/platform/platformInfo";
import { newId, testPresses } from "../../../test/press";
import { appHasStarted, colleague } from "../../../test/start";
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
const asMember = [...appHasStarted, colleague("mia", "Mia"), colleague("zoe", "Zoe")];
const asAdmin = [...asMember, organizationsActions.onSetUserRole("anna", "acme", "admin")];
const alone = [
  ...asAdmin,
  projectsActions.onUpdateProjectPrivacy("website", true),
  projectsActions.onUpdateProjectPeopleSuccess("website", ["anna"], Table({ anna: "manager" })),
];
const asFollower = [...asMember, projectsActions.onUpdateProjectFollowerIds("website", ["anna"])];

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

testPresses(<ProjectHeaderMoreButton {...space} />, asMember, { "Manage space": "manageSpace" });

if (isIPhone) {
  testPresses(<ManageSpaceScreen {...space} />, asAdmin, {
    "Space name = Shop": onNameUpdate("website", "Shop"),
    "Purpose = To sell": onDescriptionUpdate("website", "To sell"),
    "Follow Space": onFollowerAdd("website", "anna"),
    Members: "manageSpaceMembers",
    "Space Color": "manageSpaceColor",
    "Space Privacy": "manageSpacePrivacy",
    "Space Chat Notifications": "manageSpaceChatNotifications",
  });
  testPresses(<ManageSpaceScreen {...space} />, asFollower, {
    "Space name = Shop": null,
    "Purpose = To sell": null,
    "Follow Space": onFollowerRemove("website", "anna"),
  });
  testPresses(<ManageSpaceColorScreen {...space} />, asAdmin, {
    Scarlet: onColorUpdate("website", "#e94149"),
  });
  testPresses(<ManageSpaceColorScreen {...space} />, asMember, { Scarlet: null });
  testPresses(<ManageSpacePrivacyScreen {...space} />, asAdmin, {
    "Public to team": onUpdateProjectPrivacy("website", false),
    Private: onUpdateProjectPrivacy("website", true),
  });
  testPresses(<ManageSpacePrivacyScreen {...space} />, asMember, { Private: null });
  const { onSetChatNotificationSettingsType } = notificationsActions;
  testPresses(<ManageSpaceChatNotificationsScreen {...space} />, asMember, {
    "All new messages": onSetChatNotificationSettingsType("website", "all"),
    "Just mentions": onSetChatNotificationSettingsType("website", "onlyMentions"),
    Nothing: onSetChatNotificationSettingsType("website", "nothing"),
  });
  testPresses(<ManageSpaceMembersScreen {...space} />, asAdmin, {
    "Mia Larsen > Remove from space": onMemberRemove("website", "mia"),
  });
  testPresses(<ManageSpaceMembersScreen {...space} />, asMember, { "Mia Larsen": null });
  const addMember = <ManageSpaceMembersHeaderButton {...space} />;
  testPresses(addMember, asAdmin, { Add: "manageSpaceMemberAdd" });
  testPresses(addMember, asMember, { Add: null });
  testPresses(<ManageSpaceMembersScreen {...space} />, alone, {
    "(You) > Remove from space > REMOVE": [onMemberRemove("website", "anna"), "projectLoader"],
  });
  testPresses(<ManageSpaceMemberAddScreen {...space} />, asMember, {
    "Zoe Larsen": onMemberAdd("website", "zoe", "member"),
  });

  const newSpace = (
    <>
      <CreateSpaceHeaderButton />
      <CreateSpaceScreen />
    </>
  );
  testPresses(newSpace, asMember, {
    "Space name = Shop": createSpaceActions.onChangeSpaceName("Shop"),
    "Purpose = To sell": createSpaceActions.onChangeSpacePurpose("To sell"),
    "Follow Space": createSpaceActions.onChangeIsCurrentUserFollowingSpace(false),
    Members: "createSpaceMembers",
    "Space Color": "createSpaceColor",
    "Space Privacy": "createSpacePrivacy",
    Create: [
      createSpaceActions.onCreateSpace(newId),
      createSpaceActions.onResetCreateSpaceData(),
      "project",
    ],
  });
  testPresses(<CreateSpaceColorScreen />, asMember, {
    Scarlet: createSpaceActions.onChangeSpaceColor("#e94149"),
  });
  testPresses(<CreateSpacePrivacyScreen />, asMember, {
    "Public to team": createSpaceActions.onChangeSpaceIsPrivate(false),
    Private: createSpaceActions.onChangeSpaceIsPrivate(true),
  });
  testPresses(<CreateSpaceMembersHeaderButton />, asMember, { Add: "createSpaceMemberAdd" });
  testPresses(<CreateSpaceMemberAddScreen />, asMember, {
    "Mia Larsen": createSpaceActions.onAddSpaceMember("mia"),
  });
  const withMia = [...asMember, createSpaceActions.onAddSpaceMember("mia")];
  testPresses(<CreateSpaceMembersScreen />, withMia, {
    "Mia Larsen > Remove from space": createSpaceActions.onRemoveSpaceMember("mia"),
  });
} else {
  const tabs = <ProjectTabs {...space} selectedTab="Chat" onChangeTab={doNothing} />;
  testPresses(tabs, asMember, {
    "More > Settings": "projectSettings",
    "More > Members": "projectMembers",
  });
  testPresses(<ProjectSettingsScreen {...space} />, asAdmin, {
    "Space name = Shop": onProjectUpdate("website", { name: "Shop" }),
    "Purpose = To sell": onProjectUpdate("website", { description: "To sell" }),
    Scarlet: onProjectUpdate("website", { color: "#e94149" }),
    "Public to team": onProjectUpdate("website", { isPrivate: false }),
    Private: onProjectUpdate("website", { isPrivate: true }),
  });
  testPresses(<ProjectSettingsScreen {...space} />, asMember, {
    "Space name = Shop": null,
    "Purpose = To sell": null,
    Scarlet: null,
    Private: null,
  });
  testPresses(<ProjectMembersScreen {...space} />, asAdmin, {
    "Remove user from space > REMOVE": onMemberRemove("website", "mia"),
    "Add members to space": "projectMembersAdd",
  });
  testPresses(<ProjectMembersAddScreen {...space} />, asMember, {
    "Zoe Larsen": [onMemberAdd("website", "zoe", "member"), "projectMembers"],
  });
}
