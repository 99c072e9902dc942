import { screen } from "@testing-library/react-native";
import { Map as Table } from "immutable";
import { usersActions } from "@/models/accounts/users/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { renderWithState } from "../../../../test/renderWithState";
import { ProjectMembersScreen } from "./ProjectMembersScreen";

const join = (userId: string, role: string) =>
  organizationsActions.onCreateUserInOrganizationData({
    userId,
    organizationId: "acme",
    userInOrganization: { id: `acme ${userId}`, role, entityStatus: "exists" },
    user: { id: userId, firstName: userId, lastName: "N." },
  });

test.each([
  { who: "a manager", role: "member", place: "manager", removable: 2, canAdd: true },
  { who: "a member", role: "member", place: "member", removable: 1, canAdd: true },
  { who: "an admin who is not a member", role: "admin", place: null, removable: 1, canAdd: true },
  { who: "a guest", role: "guest", place: "member", removable: 0, canAdd: false },
])("lets $who remove $removable members of a space", ({ role, place, removable, canAdd }) => {
  const places = Table<string, string>({ Mia: "member", ...(place && { Anna: place }) });
  renderWithState(<ProjectMembersScreen projectId="garden" />, [
    usersActions.setCurrentUserId("Anna"),
    organizationsActions.onSetCurrentOrganizationId("acme"),
    join("Anna", role),
    join("Mia", "member"),
    projectsActions.onCreateProjectData({ id: "garden", organizationId: "acme" }),
    projectsActions.onUpdateProjectPeopleSuccess("garden", [...places.keys()], places),
  ]);
  screen.getByText("Mia N.");
  expect(screen.queryAllByLabelText("Remove user from space")).toHaveLength(removable);
  expect(screen.queryAllByLabelText("Add members to space")).toHaveLength(canAdd ? 1 : 0);
});
