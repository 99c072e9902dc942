import { OrderedMap, Map as Table } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import { onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { removeIdFromList, updateListWithNewItem, type Ids } from "@/store/lists";
import { mergeDeepSkipUndefined } from "@/store/merge";
import { mergeRecord, putEntries, putEntry, updateEntry } from "@/store/tables";
import { organizationsActions, type PeopleTable } from "./actions";
import { Organization, type UserInOrganizationChange } from "./Organization";
import type { OrganizationPeopleRole } from "./organizationEnums";

/** By workspace, and in it by person. */
type ByWorkspace<V> = Table<string, PeopleTable<V>>;

/**
 * The workspaces and their people. A change of workspace leaves it all as it is; only signing out
 * ends it.
 */
export interface OrganizationsState {
  readonly currentOrganizationId: string | undefined;
  readonly organizationsData: OrderedMap<string, Organization>;
  /** The people of each workspace, whether active or not. */
  readonly organizationsPeople: Table<string, Ids>;
  // What stays known of somebody who is taken off that list:
  readonly organizationsPeopleRole: ByWorkspace<OrganizationPeopleRole>;
  readonly organizationPeopleStatus: ByWorkspace<EntityStatus>;
  /** The id of each membership. */
  readonly userInOrganizationIds: ByWorkspace<string>;
  /** By person, whatever workspace the link is for. */
  readonly userInvitationLinks: Table<string, string>;
  readonly openedReactivateUserModalId: string | null;
}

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
  // Workspaces

  for (const choose of [
    organizationsActions.onSwitchOrganization,
    organizationsActions.onSetCurrentOrganizationId,
  ]) {
    on(choose, (state, { payload }) =>
      change(state, { currentOrganizationId: payload.organizationId }),
    );
  }
  on(organizationsActions.onRegisterOrganizationSuccess, (state, { payload }) => {
    const { organizationId, organization, userId } = payload.data;
    return editPeople(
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
  for (const tell of [
    organizationsActions.onCreateOrganizationData,
    organizationsActions.onUpdateOrganizationData,
  ]) {
    on(tell, (state, { payload: { organizationData } }) =>
      putOrganization(state, organizationData.id, organizationData),
    );
  }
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

  // Their people

  on(organizationsActions.onBatchOrganizationsPeople, (state, { payload }) =>
    change(state, {
      organizationsPeople: putEntry(
        state.organizationsPeople,
        payload.organizationId,
        payload.organizationPeople,
      ),
    }),
  );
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
  for (const told of [
    organizationsActions.onCreateUserInOrganizationData,
    organizationsActions.onUpdateUserInOrganizationDataSuccess,
  ]) {
    on(told, (state, { payload }) => putMembership(state, payload));
  }
  on(organizationsActions.onDeleteUserInOrganizationData, (state, { payload }) =>
    editPeople(state, payload.organizationId, removeIdFromList(payload.userId)),
  );
  on(organizationsActions.onPurgeUsersInOrganizationData, (state, { payload }) => {
    const { organizationId, currentUserId } = payload;
    const keepOwn = <V>(table: ByWorkspace<V>): ByWorkspace<V> =>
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
      userInOrganizationIds: putOfPerson(
        state.userInOrganizationIds,
        payload,
        payload.userInOrganizationId,
      ),
    }),
  );

  // Their roles and states

  on(organizationsActions.onSetUserRole, (state, { payload }) =>
    change(state, {
      organizationsPeopleRole: putOfPerson(state.organizationsPeopleRole, payload, payload.role),
    }),
  );
  on(organizationsActions.onFetchCurrentUserOrganizationRolesSuccess, (state, { payload }) =>
    change(state, {
      organizationsPeopleRole: mergeDeepSkipUndefined(
        state.organizationsPeopleRole,
        payload.organizationsPeopleRole,
      ),
    }),
  );
  for (const [outcome, status] of [
    [organizationsActions.onDeactivateUserFromOrganizationSuccess, EntityStatus.DELETED],
    [organizationsActions.onDeactivateUserFromOrganizationFailure, EntityStatus.EXISTS],
    [organizationsActions.onReactivateUserFromOrganizationSuccess, EntityStatus.EXISTS],
    [organizationsActions.onReactivateUserFromOrganizationFailure, EntityStatus.DELETED],
  ] as const) {
    on(outcome, (state, { payload }) =>
      change(state, {
        organizationPeopleStatus: putOfPerson(state.organizationPeopleStatus, payload, status),
      }),
    );
  }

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

const editPeople = (
  state: OrganizationsState,
  organizationId: string,
  edit: (people?: Ids) => Ids,
) =>
  change(state, {
    organizationsPeople: updateEntry(state.organizationsPeople, organizationId, edit),
  });

interface Membership {
  readonly organizationId: string;
  readonly userId: string;
}

/** Sets what one person has in one workspace; what is not told stays. */
const putOfPerson = <V>(
  table: ByWorkspace<V>,
  { organizationId, userId }: Membership,
  value: V | undefined,
): ByWorkspace<V> =>
  updateEntry(table, organizationId, (people = OrderedMap()) => putEntry(people, userId, value));

/** Whoever is new stands last, where the next start shows them, too. */
function putMembership(
  state: OrganizationsState,
  membership: UserInOrganizationChange,
): OrganizationsState {
  const { organizationId, organization, userId, userInOrganization } = membership;
  const known = organization ? putOrganization(state, organizationId, organization) : state;
  return change(editPeople(known, organizationId, updateListWithNewItem(userId)), {
    organizationsPeopleRole: putOfPerson(
      state.organizationsPeopleRole,
      membership,
      userInOrganization.role,
    ),
    organizationPeopleStatus: putOfPerson(
      state.organizationPeopleStatus,
      membership,
      userInOrganization.entityStatus,
    ),
    userInOrganizationIds: putOfPerson(
      state.userInOrganizationIds,
      membership,
      userInOrganization.id,
    ),
  });
}
