/*
 * Holds the workspaces, the list of users in each, and each user's role, status and membership id.
 * Workspace and list changes go through putOrganization and updateMemberIds, single user values
 * through putUserValue, and putMembership combines the three for a joined or changed user. The
 * list and the three value tables are separate, so a handler that changes one must decide about
 * the others: leaving touches the list alone, while a purge cuts down all four. Fetched tables
 * replace those of their workspace, whereas single changes touch one user's entry.
 */
import { OrderedMap, Map as Table } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import { onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { removeIdFromList, updateListWithNewItem, type Ids } from "@/store/lists";
import { mergeDeepSkipUndefined } from "@/store/merge";
import { mergeRecord, putEntries, putEntry, updateEntry } from "@/store/tables";
import { organizationsActions, type ValuesByUser } from "./actions";
import { Organization, type UserInOrganizationChange } from "./Organization";
import type { OrganizationPeopleRole } from "./organizationEnums";

/** Values by workspace id and user id. */
type ValuesByWorkspaceAndUser<V> = Table<string, ValuesByUser<V>>;

/** Workspaces and their users. Signing out clears this data, but switching workspaces does not. */
export interface OrganizationsState {
  readonly currentOrganizationId: string | undefined;
  readonly organizationsData: OrderedMap<string, Organization>;
  /** Ids of the users in each workspace, including deactivated users. */
  readonly organizationsPeople: Table<string, Ids>;
  // The next three tables also contain users who have left the workspace.
  readonly organizationsPeopleRole: ValuesByWorkspaceAndUser<OrganizationPeopleRole>;
  readonly organizationPeopleStatus: ValuesByWorkspaceAndUser<EntityStatus>;
  /** Id of each user's membership. */
  readonly userInOrganizationIds: ValuesByWorkspaceAndUser<string>;
  /** Invitation links by user id. A link for another workspace replaces the previous one. */
  readonly userInvitationLinks: Table<string, string>;
  readonly openedReactivateUserModalId: string | null;
}

/**
 * Adds this model to the type of the whole state, so that selectors can read
 * state.OrganizationsModel with its type.
 */
declare module "@/store/rootState" {
  interface RootState {
    readonly OrganizationsModel: OrganizationsState;
  }
}

const initialState: OrganizationsState = {
  currentOrganizationId: undefined,
  organizationsData: OrderedMap(),
  organizationsPeople: Table(),
  organizationsPeopleRole: Table(),
  organizationPeopleStatus: Table(),
  userInOrganizationIds: Table(),
  userInvitationLinks: Table(),
  openedReactivateUserModalId: null,
};

export const organizationsReducer = createReducer(initialState, (on) => {
  for (const creator of [
    organizationsActions.onSwitchOrganization,
    organizationsActions.onSetCurrentOrganizationId,
  ]) {
    on(creator, (state, { payload }) =>
      change(state, { currentOrganizationId: payload.organizationId }),
    );
  }
  // Adds the registering user to the list of the new workspace. The role and the membership id are
  // not written here; onSetUserRole and onSetCurrentUserInOrganizationId can set them.
  on(organizationsActions.onRegisterOrganizationSuccess, (state, { payload }) => {
    const { organizationId, organization, userId } = payload.data;
    return updateMemberIds(
      putOrganization(state, organizationId, organization),
      organizationId,
      updateListWithNewItem(userId),
    );
  });
  on(organizationsActions.onBatchOrganizationsData, (state, { payload }) =>
    change(state, {
      organizationsData: putEntries(state.organizationsData, payload.organizations),
    }),
  );
  for (const creator of [
    organizationsActions.onCreateOrganizationData,
    organizationsActions.onUpdateOrganizationData,
  ]) {
    on(creator, (state, { payload: { organizationData } }) =>
      putOrganization(state, organizationData.id, organizationData),
    );
  }
  // The id comes after the fields, so a different id among them cannot end up in the record.
  on(organizationsActions.onUpdateWorkspace, (state, { payload: { organizationId: id, fields } }) =>
    change(state, {
      organizationsData: mergeRecord(
        state.organizationsData,
        id,
        { ...fields, id },
        Organization.make,
      ),
    }),
  );

  // Replaces the whole list, so ids missing from the payload drop out, and the order becomes that
  // of the payload.
  on(organizationsActions.onBatchOrganizationsPeople, (state, { payload }) =>
    change(state, {
      organizationsPeople: putEntry(
        state.organizationsPeople,
        payload.organizationId,
        payload.organizationPeople,
      ),
    }),
  );
  // Replaces the three tables of this workspace as a whole. Values shown ahead of the service's
  // answer, such as the role from a refused change, disappear here when the people are fetched
  // again. The tables of other workspaces stay.
  on(organizationsActions.onFetchOrganizationPeopleSuccess, (state, { payload: { data } }) =>
    change(state, {
      organizationsPeopleRole: putEntry(
        state.organizationsPeopleRole,
        data.organizationId,
        data.organizationPeopleRole,
      ),
      organizationPeopleStatus: putEntry(
        state.organizationPeopleStatus,
        data.organizationId,
        data.organizationPeopleStatus,
      ),
      userInOrganizationIds: putEntry(
        state.userInOrganizationIds,
        data.organizationId,
        data.userInOrganizationIds,
      ),
    }),
  );
  // Creating and updating share one handler, so an update for a user who is not listed adds that
  // user, and a repeated action adds no second entry.
  for (const creator of [
    organizationsActions.onCreateUserInOrganizationData,
    organizationsActions.onUpdateUserInOrganizationDataSuccess,
  ]) {
    on(creator, (state, { payload }) => putMembership(state, payload));
  }
  // The role, status and membership id stay in their tables. Code that needs the present users has
  // to start from organizationsPeople, not from the keys of a value table.
  on(organizationsActions.onDeleteUserInOrganizationData, (state, { payload }) =>
    updateMemberIds(state, payload.organizationId, removeIdFromList(payload.userId)),
  );
  // Leaves one workspace with one user. From { w: ["me", "Bob"], v: ["me"] } and the ids "w" and
  // "me", the list becomes { w: ["me"] }. The user is listed even if the id was not there before,
  // because the list is built anew and not filtered.
  on(organizationsActions.onPurgeUsersInOrganizationData, (state, { payload }) => {
    const { organizationId, currentUserId } = payload;
    // Unlike the list, the value tables are filtered, so the user keeps a value only where one was
    // stored. The user's own values in other workspaces go too.
    const keepOwn = <V>(table: ValuesByWorkspaceAndUser<V>): ValuesByWorkspaceAndUser<V> =>
      table
        .filter((_, id) => id === organizationId)
        .map((people) => people.filter((_, userId) => userId === currentUserId));
    return {
      ...state,
      organizationsPeople: Table([[organizationId, [currentUserId]]]),
      organizationsPeopleRole: keepOwn(state.organizationsPeopleRole),
      organizationPeopleStatus: keepOwn(state.organizationPeopleStatus),
      userInOrganizationIds: keepOwn(state.userInOrganizationIds),
    };
  });
  on(organizationsActions.onSetCurrentUserInOrganizationId, (state, { payload }) =>
    change(state, {
      userInOrganizationIds: putUserValue(
        state.userInOrganizationIds,
        payload,
        payload.userInOrganizationId,
      ),
    }),
  );

  on(organizationsActions.onSetUserRole, (state, { payload }) =>
    change(state, {
      organizationsPeopleRole: putUserValue(state.organizationsPeopleRole, payload, payload.role),
    }),
  );
  // Merges instead of replacing, because the payload holds just the signed-in user's role for each
  // workspace. Replacing a workspace's entry would lose the roles of its other users.
  on(organizationsActions.onFetchCurrentUserOrganizationRolesSuccess, (state, { payload }) =>
    change(state, {
      organizationsPeopleRole: mergeDeepSkipUndefined(
        state.organizationsPeopleRole,
        payload.organizationsPeopleRole,
      ),
    }),
  );
  // A failure writes the opposite of the matching success: a refused deactivation marks the user
  // as existing again, and a refused reactivation as deleted. The "as const" below keeps each pair
  // a tuple, since a plain array type would mix creators and statuses.
  for (const [outcome, status] of [
    [organizationsActions.onDeactivateUserFromOrganizationSuccess, EntityStatus.DELETED],
    [organizationsActions.onDeactivateUserFromOrganizationFailure, EntityStatus.EXISTS],
    [organizationsActions.onReactivateUserFromOrganizationSuccess, EntityStatus.EXISTS],
    [organizationsActions.onReactivateUserFromOrganizationFailure, EntityStatus.DELETED],
  ] as const) {
    on(outcome, (state, { payload }) =>
      change(state, {
        organizationPeopleStatus: putUserValue(state.organizationPeopleStatus, payload, status),
      }),
    );
  }

  // The payload is merged as it is, so its key must have the name of the state field.
  on(organizationsActions.onSetOpenedReactivateUserModalId, (state, { payload }) =>
    change(state, payload),
  );
  on(organizationsActions.onSetUserInvitationLink, (state, { payload }) =>
    change(state, {
      userInvitationLinks: state.userInvitationLinks.set(payload.userId, payload.link),
    }),
  );

  on(onSignOutSuccess, () => initialState);
});

const putOrganization = (
  state: OrganizationsState,
  organizationId: string,
  organization: Organization,
) =>
  change(state, {
    organizationsData: putEntry(state.organizationsData, organizationId, organization),
  });

/**
 * Passes undefined to edit when the workspace has no list yet, so edit must be able to start one.
 */
const updateMemberIds = (
  state: OrganizationsState,
  organizationId: string,
  edit: (people?: Ids) => Ids,
) =>
  change(state, {
    organizationsPeople: updateEntry(state.organizationsPeople, organizationId, edit),
  });

/**
 * Action payloads with these two ids can be passed whole to putUserValue, whatever else they
 * contain.
 */
interface Membership {
  readonly organizationId: string;
  readonly userId: string;
}

/**
 * Sets the value of one user in one workspace. If the value is undefined, the stored value stays.
 */
const putUserValue = <V>(
  table: ValuesByWorkspaceAndUser<V>,
  { organizationId, userId }: Membership,
  value: V | undefined,
): ValuesByWorkspaceAndUser<V> =>
  updateEntry(table, organizationId, (people = OrderedMap()) => putEntry(people, userId, value));

/** Stores a membership. Adds a new user at the end of the list, like the service does. */
function putMembership(
  state: OrganizationsState,
  membership: UserInOrganizationChange,
): OrganizationsState {
  const { organizationId, organization, userId, userInOrganization } = membership;
  const stateWithOrganization = organization
    ? putOrganization(state, organizationId, organization)
    : state;
  // The value tables are read from the original state. This works as long as the steps before
  // change nothing but organizationsData and organizationsPeople, since a table written there
  // would be overwritten here. A role, status or id that is undefined in the membership keeps its
  // stored value.
  return change(
    updateMemberIds(stateWithOrganization, organizationId, updateListWithNewItem(userId)),
    {
      organizationsPeopleRole: putUserValue(
        state.organizationsPeopleRole,
        membership,
        userInOrganization.role,
      ),
      organizationPeopleStatus: putUserValue(
        state.organizationPeopleStatus,
        membership,
        userInOrganization.entityStatus,
      ),
      userInOrganizationIds: putUserValue(
        state.userInOrganizationIds,
        membership,
        userInOrganization.id,
      ),
    },
  );
}
