import { navigationActions } from "@/models/navigation/actions";
import { fetchOrganizationProjectsRequestType } from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { platformInfo } from "@/platform/platformInfo";
import { appActions } from "@/store/app/actions";
import { requestActions } from "@/store/requests/actions";
import { newId, testPresses } from "../../../test/press";
import { appHasStarted, colleague } from "../../../test/start";
import { LeftMenu } from "./LeftMenu";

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
  "Mia Larsen": projectsActions.onCreateConversationIfDoesNotExist(["anna", "mia"]),
  "SPACES > Garden": projectsActions.onMemberAdd("garden", "anna", "member"),
  "Invite user > Email = zoe@vendaro.test > Invite":
    organizationsActions.onInviteUsersToOrganization(
      [{ email: "zoe@vendaro.test", userId: newId }],
      platformInfo,
    ),
});
testPresses(<LeftMenu />, asGuest, { "Create space": null, "Invite user": null });

// An iPhone has a screen for it.
if (!platformInfo) {
  testPresses(<LeftMenu />, asMember, {
    "Create space > Space name = Orchard > Scarlet > Private > Create space":
      projectsActions.onProjectCreate({
        id: newId,
        name: "Orchard",
        color: "#e94149",
        isPrivate: true,
      }),
  });
}
