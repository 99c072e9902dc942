import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { navigationActions } from "@/models/navigation/actions";
import { fetchOrganizationProjectsRequestType } from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { isIPhone } from "@/platform/platformInfo";
import { appActions } from "@/store/app/actions";
import { requestActions } from "@/store/requests/actions";
import { newId, testPresses } from "../../../test/press";
import { appHasStarted, colleague } from "../../../test/start";
import { LeftMenu } from "./LeftMenu";
import { LeftMenuSettings } from "./settings/LeftMenuSettings";

const asMember = [
  ...appHasStarted,
  colleague("mia", "Mia"),
  projectsActions.onCreateProjectData({ id: "garden", name: "Garden", organizationId: "acme" }),
  requestActions.onSetRequestStatus(fetchOrganizationProjectsRequestType, "acme", "SUCCESS"),
  appActions.onSetAppHasLoaded(true),
  navigationActions.onSetIsDrawerNavigationOpened(true),
];
const asGuest = [...asMember, organizationsActions.onSetUserRole("anna", "acme", "guest")];

testPresses(<LeftMenu />, asMember, {
  "Mia Larsen": [
    projectsActions.onCreateConversationIfDoesNotExist(["anna", "mia"]),
    "conversation",
  ],
  "SPACES > Garden": [projectsActions.onMemberAdd("garden", "anna", "member"), "project"],
  "Invite user > Email = zoe@vendaro.test > Invite":
    organizationsActions.onInviteUsersToOrganization(
      [{ email: "zoe@vendaro.test", userId: newId }],
      isIPhone,
    ),
});
testPresses(<LeftMenu />, asGuest, { "Create space": null, "Invite user": null });

const settings = <LeftMenuSettings />;
testPresses(settings, asMember, {
  "Create or switch workspaces": "workspaceManagement",
  "Log out": currentUserActions.onSignOut(),
});

if (isIPhone) {
  testPresses(<LeftMenu />, asMember, { "Create space": "createSpace" });
  testPresses(settings, asMember, { Settings: "userSettingsNavigation" });
} else {
  testPresses(settings, asMember, {
    "Your account": "userSettingsNavigation",
    "Team settings": "teamManagement",
    "Support & Feedback": "support",
  });
  testPresses(<LeftMenu />, asMember, {
    "Create space > Space name = Orchard > Scarlet > Private > Create space": [
      projectsActions.onProjectCreate({
        id: newId,
        name: "Orchard",
        color: "#e94149",
        isPrivate: true,
      }),
      "project",
    ],
  });
}
