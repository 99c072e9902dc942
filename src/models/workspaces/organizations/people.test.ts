/*
 * Checks how the people of a workspace are stored, listed and removed, by running actions through
 * the reducers and reading the result with selectors. The shared workspace list supplies the
 * starting actions, which stateAfter applies in order, and a test can add its own after them. Some
 * tests then call reduce on that state to compare two moments. No workflow takes part, so the
 * success action that a workflow would dispatch is created by hand.
 */
import { ActivityType, EntityType, OperationType } from "@/client/entityEnums";
import { usersActions } from "@/models/accounts/users/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { reduce, stateAfter } from "../../../../test/state";
import { organizationsActions } from "./actions";
import { organizationPeopleSelectors } from "./organizationPeopleSelectors";
import { organizationsSelectors } from "./selectors";

const createMembership = (userId: string, role: string, entityStatus = "exists") => ({
  userId,
  organizationId: "w",
  userInOrganization: { id: `m-${userId}`, role, entityStatus },
});
/**
 * A missing status arrives in createMembership as undefined, so its default "exists" applies. The
 * users share one last name, which leaves the first name to decide wherever they are sorted by
 * name.
 */
const join = (userId: string, role = "member", entityStatus?: string) =>
  organizationsActions.onCreateUserInOrganizationData({
    ...createMembership(userId, role, entityStatus),
    user: { id: userId, firstName: userId, lastName: "X", isBot: userId === "bot" },
  });
const createUserUpdateAction = (body: object) =>
  usersActions.onUpdateUserData({
    type: ActivityType.ENTITY,
    entityType: EntityType.USER_DATA,
    operation: OperationType.UPDATE,
    entityId: "me",
    body,
  });

/** Creates the workspace "w". The user "me" is its owner, and Zed has joined last. */
const workspace = [
  usersActions.setCurrentUserId("me"),
  usersActions.onSetIsUserOnline("me", true),
  organizationsActions.onSetCurrentOrganizationId("w"),
  join("me", "owner"),
  join("bot"),
  join("gone", "member", "deleted"),
  join("guest", "guest"),
  join("Bob"),
  join("adam"),
  join("Zed", "admin"),
];

test("lists the active users of a workspace without bots and deactivated users", () => {
  const state = stateAfter(...workspace);
  const people = organizationPeopleSelectors;
  expect(people.selectCurrentOrganizationActivePeopleWithoutBot(state)).toEqual([
    "me",
    "guest",
    "Bob",
    "adam",
    "Zed",
  ]);
  // Roles come first: owner, admin, then members. Within a role, names are compared without regard
  // to case, since a plain string comparison would put "Bob" before "adam". The guest is not
  // listed.
  expect(people.selectCurrentOrganizationMemberUserIdsSortedByRole(state)).toEqual([
    "me",
    "Zed",
    "adam",
    "Bob",
  ]);
  expect(people.selectCurrentOrganizationActiveGuestUserIds(state)).toEqual(["guest"]);
  expect(organizationsSelectors.selectDeactivatedUserIds(state)).toEqual(["gone"]);
});

// Each row holds the signed-in user, the target user and the roles on offer. The target's present
// role and the owner role are left out, so the member Bob can become an admin or a guest. Even the
// owner cannot change the owner's role, while the admin Zed can step down. Members and users
// outside the workspace get no choice.
test.each([
  ["me", "Bob", ["admin", "guest"]],
  ["me", "me", []],
  ["Zed", "Zed", ["member", "guest"]],
  ["Zed", "me", []],
  ["Bob", "adam", []],
  ["stranger", "adam", []],
])("lets the user %s change the role of the user %s to %j", (currentUserId, userId, roles) => {
  // The later action replaces "me", which the shared list has set as the current user.
  const state = stateAfter(...workspace, usersActions.setCurrentUserId(currentUserId));
  expect(organizationPeopleSelectors.selectAvailableUserRoles(state, { userId })).toEqual(roles);
});

test("returns the same state when an action changes nothing", () => {
  const batch = [
    usersActions.onBatchUsersData([{ id: "Bob", firstName: "Bob", lastName: "X" }]),
    usersActions.onBatchUserOnlineStatus([{ id: "Bob" }, { id: "me" }], "me"),
    organizationsActions.onBatchOrganizationsPeople("w", ["me", "Bob"]),
    organizationsActions.onBatchOrganizationsData([{ id: "w", name: "Work" }], "me"),
    organizationsActions.onUpdateUserInOrganizationDataSuccess(
      organizationsActions.onUpdateUserInOrganizationData(createMembership("Bob", "member"))
        .payload,
    ),
  ];
  // The batch runs once here, so the state already holds its values. Each action is then repeated
  // on this same state, and the models must come back as the same objects, because toBe compares
  // identity.
  const state = stateAfter(...workspace, ...batch);
  for (const action of batch) {
    const next = reduce(state, action);
    expect(next.UsersModel).toBe(state.UsersModel);
    expect(next.OrganizationsModel).toBe(state.OrganizationsModel);
  }
  // The batch names "me" without an online status, which must not clear the stored one.
  expect(usersSelectors.selectUserIsOnline(state, { userId: "me" })).toBe(true);
});

test("still shows a user as online after the user's name changes", () => {
  const state = stateAfter(...workspace, createUserUpdateAction({ id: "me", firstName: "Max" }));
  expect(usersSelectors.selectUserFirstName(state, { userId: "me" })).toBe("Max");
  expect(usersSelectors.selectUserIsOnline(state, { userId: "me" })).toBe(true);
});

test("lists a user last when the user returns to the workspace", () => {
  const left = stateAfter(
    ...workspace,
    organizationsActions.onDeleteUserInOrganizationData({ userId: "Zed", organizationId: "w" }),
  );
  const { selectCurrentOrganizationUserIds } = organizationPeopleSelectors;
  expect(selectCurrentOrganizationUserIds(left)).not.toContain("Zed");
  // Leaving removes the id from the list, but not the role from its table.
  expect(organizationsSelectors.selectUserOrganizationRole(left, { userId: "Zed" })).toBe("admin");
  expect(left.UsersModel.userOrganizationIds.get("Zed")).toEqual([]);

  // The organizations reducer handles the success action and not this one, which merely supplies
  // the payload here.
  const { payload } = organizationsActions.onUpdateUserInOrganizationData(
    createMembership("Zed", "guest"),
  );
  const back = reduce(left, organizationsActions.onUpdateUserInOrganizationDataSuccess(payload));
  expect(selectCurrentOrganizationUserIds(back).at(-1)).toBe("Zed");
  expect(back.UsersModel.userOrganizationIds.get("Zed")).toEqual(["w"]);
});

test("removes all other users from the store when the user switches workspaces", () => {
  const state = stateAfter(...workspace, appActions.onCleanModels());
  expect([...state.UsersModel.usersData.keys()]).toEqual(["me"]);
  expect(state.UsersModel.userOrganizationIds.toObject()).toEqual({ me: ["w"] });
  expect(state.UsersModel.userOnlineStatus.toObject()).toEqual({ me: true });
  // The list of ids outlives the user data, so an id in it may have no entry in usersData.
  expect(organizationPeopleSelectors.selectCurrentOrganizationUserIds(state)).toContain("Bob");

  const purged = reduce(state, organizationsActions.onPurgeUsersInOrganizationData("w", "me"));
  expect(purged.OrganizationsModel.organizationsPeople.toJS()).toEqual({ w: ["me"] });
  expect(purged.OrganizationsModel.organizationsPeopleRole.toJS()).toEqual({ w: { me: "owner" } });

  // Starts from the state before the purge, so there is still data for the sign-out to clear.
  const signedOut = reduce(state, onSignOutSuccess());
  expect(signedOut.UsersModel).toEqual(stateAfter().UsersModel);
  expect(signedOut.OrganizationsModel).toEqual(stateAfter().OrganizationsModel);
});
