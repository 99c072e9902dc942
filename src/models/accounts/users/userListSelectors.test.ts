import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { stateAfter } from "../../../../test/state";
import { usersActions } from "./actions";
import { userListSelectors } from "./userListSelectors";

const join = (id: string, role: string, entityStatus = "exists") =>
  organizationsActions.onCreateUserInOrganizationData({
    userId: id,
    organizationId: "w",
    userInOrganization: { id: `m-${id}`, role, entityStatus },
    user: { id, firstName: id, email: `${id}@x@y` },
  });

test.each([
  ["member", "all users except guests of other spaces", ["here", "me", "guest"]],
  ["guest", "only members of the space", ["me", "guest"]],
])("lets a %s mention %s", (role, _users, userIds) => {
  const state = stateAfter(
    usersActions.setCurrentUserId("me"),
    organizationsActions.onSetCurrentOrganizationId("w"),
    join("gone", "member", "deleted"),
    join("stranger", "guest"),
    join("here", "member"),
    join("me", role),
    join("guest", "guest"),
    projectsActions.onCreateProjectPeopleIds("s", ["me", "guest", "gone"]),
  );
  const mentions = userListSelectors.selectUsersProjectMentionData(state, { projectId: "s" });
  expect(mentions.map(({ userId }) => userId)).toEqual(userIds);
  expect(mentions.at(-1)).toMatchObject({ displayValue: "guest", fullName: "guest " });
});

test("sorts workspaces by name, and lists archived workspaces separately", () => {
  const workspace = (name: string, status = "exists") => ({ id: name, name, status });
  const workspaces = ["beta", "alpha", "Zeta"].map((name) => workspace(name));
  const state = stateAfter(
    usersActions.setCurrentUserId("me"),
    organizationsActions.onBatchOrganizationsData(
      [...workspaces, workspace("Old", "archived")],
      "me",
    ),
  );
  const selectors = userListSelectors;
  expect(selectors.selectSortedCurrentUserExistingOrganizationIds(state)).toEqual([
    "Zeta",
    "alpha",
    "beta",
  ]);
  expect(selectors.selectCurrentUserArchivedOrganizationIds(state)).toEqual(["Old"]);
});
