import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { testPresses } from "../../../test/press";
import {
  annaSignedInActions,
  acmeOpenedActions,
  createJoinWorkspaceAction,
} from "../../../test/startActions";
import { SignUpScreen } from "./signUp/SignUpScreen";
import { CreateNewWorkspaceScreen } from "./workspaces/CreateNewWorkspaceScreen";
import { WorkspaceManagementScreen } from "./workspaces/WorkspaceManagementScreen";

// The tests for signing in and signing up are in e2e/signIn.test.ts.

testPresses(<SignUpScreen />, [], {
  "Terms and Conditions": "https://vendaro.invalid/terms",
  "Privacy Policy": "https://vendaro.invalid/privacy-policy",
});

testPresses(<CreateNewWorkspaceScreen />, annaSignedInActions, {
  "Log out": currentUserActions.onSignOut(),
});

testPresses(
  <WorkspaceManagementScreen />,
  [...annaSignedInActions, ...acmeOpenedActions, createJoinWorkspaceAction("bolt")],
  {
    bolt: [organizationsActions.onSwitchOrganization("bolt"), "projectLoader"],
    acme: "projectLoader",
  },
);
