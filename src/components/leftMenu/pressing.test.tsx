import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { navigationActions } from "@/models/navigation/actions";
import { fetchOrganizationProjectsRequestType } from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { isIOS } from "@/platform/platformInfo";
import { appActions } from "@/store/app/actions";
import { requestActions } from "@/store/requests/actions";
import { createdId, testPresses } from "../../../test/press";
import { appStartedActions, createColleagueAction } from "../../../test/startActions";
import { LeftMenu } from "./LeftMenu";
import { LeftMenuSettings } from "./settings/LeftMenuSettings";

const memberActions = [
  ...appStartedActions,
  createColleagueAction("mia", "Mia"),
  projectsActions.onCreateProjectData({ id: "garden", name: "Garden", organizationId: "acme" }),
  requestActions.onSetRequestStatus(fetchOrganizationProjectsRequestType, "acme", "SUCCESS"),
  appActions.onSetAppHasLoaded(true),
  navigationActions.onSetIsDrawerNavigationOpened(true),
];
const guestActions = [
  ...memberActions,
  organizationsActions.onSetUserRole("anna", "acme", "guest"),
];

testPresses(<LeftMenu />, memberActions, {
  "Mia Larsen": [
    projectsActions.onCreateConversationIfDoesNotExist(["anna", "mia"]),
    "conversation",
  ],
  "SPACES > Garden": [projectsActions.onMemberAdd("garden", "anna", "member"), "project"],
  "Invite user > Email = zoe@vendaro.test > Invite":
    organizationsActions.onInviteUsersToOrganization(
      [{ email: "zoe@vendaro.test", userId: createdId }],
      isIOS,
    ),
});
testPresses(<LeftMenu />, guestActions, { "Create space": null, "Invite user": null });

const settings = <LeftMenuSettings />;
testPresses(settings, memberActions, {
  "Create or switch workspaces": "workspaceManagement",
  "Log out": currentUserActions.onSignOut(),
});

if (isIOS) {
  testPresses(<LeftMenu />, memberActions, { "Create space": "createSpace" });
  testPresses(settings, memberActions, { Settings: "userSettingsNavigation" });
} else {
  testPresses(settings, memberActions, {
    "Your account": "userSettingsNavigation",
    "Team settings": "teamManagement",
    "Support & Feedback": "support",
  });
  testPresses(<LeftMenu />, memberActions, {
    "Create space > Space name = Orchard > Scarlet > Private > Create space": [
      projectsActions.onProjectCreate({
        id: createdId,
        name: "Orchard",
        color: "#e94149",
        isPrivate: true,
      }),
      "project",
    ],
  });
}
