/*
 * Keeps the stored people of the current workspace in step with the service. A fetch reads the
 * response into typed tables, purges stored people when needed and then hands over the actions
 * that store the new data. A changed membership is stored first, and leads to such a fetch when it
 * turns the signed-in user into a guest or back. A separate fetch merges the signed-in user's own
 * roles into the role table.
 */
import { OrderedMap, Map as Table } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import { VendaroClient } from "@/client/serviceContainer";
import { usersActions } from "@/models/accounts/users/actions";
import { extensionsActions } from "@/models/workspaces/extensions/actions";
import { getCustomFieldsMap } from "@/models/workspaces/extensions/customFieldIds";
import { TargetType } from "@/models/workspaces/extensions/extensionEnums";
import { cps, put, select, type Workflow } from "@/store/effects";
import {
  anything,
  defineRecord,
  entity,
  field,
  listOf,
  oneOf,
  orderedTableOf,
  tableOf,
  text,
  type Reader,
} from "@/store/records";
import { trackFetch } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { organizationsActions, type OrganizationsAction } from "./actions";
import { selectCurrentIds } from "./currentIds";
import { isUserConvertedToOrFromGuest, OrganizationPeopleRole } from "./organizationEnums";
import { organizationPeopleSelectors } from "./organizationPeopleSelectors";

const { restApiClient } = VendaroClient;

const { selectCurrentUserOrganizationRole } = organizationPeopleSelectors;

/** Creates a record field that contains one value for each user. */
const createValuesByUserField = <V>(read: Reader<V>) =>
  field(orderedTableOf(read), OrderedMap<string, V>());

/**
 * The three tables have user ids as keys. Their names must match those the reducer reads, because
 * they are passed on unchanged in the success action.
 */
const OrganizationPeopleResponse = defineRecord({
  organizationPeople: field(listOf(entity), []),
  organizationPeopleRole: createValuesByUserField(oneOf(OrganizationPeopleRole)),
  organizationPeopleStatus: createValuesByUserField(oneOf(EntityStatus)),
  userInOrganizationIds: createValuesByUserField(text),
  userInOrganizationCustomFields: field(anything),
});

/** Fetches all users. Removes stored ones first if the signed-in user's guest status changed. */
export function* onFetchOrganizationPeople({
  payload: { shouldPurgeState },
}: OrganizationsAction<"onFetchOrganizationPeople">): Workflow {
  // The ids are read once, before the request. The response is therefore stored under the
  // workspace it was requested for, even if the user switches workspaces meanwhile.
  const { userId, organizationId } = yield* select(selectCurrentIds);
  yield* trackFetch(
    "getOrganizationPeople",
    organizationId,
    function* () {
      const response = yield* cps(restApiClient.getOrganizationPeople, organizationId);
      const {
        organizationPeople: people,
        userInOrganizationCustomFields,
        ...tables
      } = OrganizationPeopleResponse.from(response);

      const storedRole = yield* select(selectCurrentUserOrganizationRole, { organizationId });
      const ownRole = tables.organizationPeopleRole.get(userId);
      // A stored role "member" and a fetched role "guest" lead to a purge, for example. It has to
      // come before the actions returned below, or it would remove the people they store.
      if (shouldPurgeState || isUserConvertedToOrFromGuest(storedRole, ownRole)) {
        yield* put(organizationsActions.onPurgeUsersInOrganizationData(organizationId, userId));
      }

      const customFields = getCustomFieldsMap(
        userInOrganizationCustomFields,
        TargetType.USER_IN_ORGANIZATION,
      );
      // An empty list of people adds no batch actions, so the list in the store is not replaced by
      // an empty one. The roles, statuses and membership ids are stored in either case, by the
      // success action at the end.
      return [
        ...(people.length > 0
          ? [
              usersActions.onBatchUsersData(people),
              usersActions.onBatchUserOnlineStatus(people, userId),
              organizationsActions.onBatchOrganizationsPeople(
                organizationId,
                people.map(({ id }) => id),
              ),
            ]
          : []),
        ...(customFields.isEmpty()
          ? []
          : [extensionsActions.onBatchCustomFieldValues(customFields)]),
        organizationsActions.onFetchOrganizationPeopleSuccess(
          successResult("onFetchOrganizationPeopleSuccess", { organizationId, ...tables }),
        ),
      ];
    },
    { isVital: true },
  );
}

/**
 * Stores a changed membership. If the signed-in user has become a guest, or is no longer one,
 * fetches all users again, because guests see fewer users than members.
 */
export function* onUpdateUserInOrganizationData({
  payload: change,
}: OrganizationsAction<"onUpdateUserInOrganizationData">): Workflow {
  const { userId, organizationId } = yield* select(selectCurrentIds);
  // Has to be read before the change is stored, or the old role would be gone and no conversion
  // could be detected.
  const knownRole = yield* select(selectCurrentUserOrganizationRole, { organizationId });
  yield* put(organizationsActions.onUpdateUserInOrganizationDataSuccess(change));
  const isOwn = change.userId === userId && change.organizationId === organizationId;
  if (isOwn && isUserConvertedToOrFromGuest(knownRole, change.userInOrganization.role)) {
    // The new role is already stored, so the fetch would find no difference between the stored and
    // the fetched role. Passing true forces the purge.
    yield* onFetchOrganizationPeople(organizationsActions.onFetchOrganizationPeople(true));
  }
}

/** Fetches the role of the signed-in user in each workspace. */
export function* onFetchCurrentUserOrganizationRoles(): Workflow {
  const { userId } = yield* select(selectCurrentIds);
  yield* trackFetch("getUserOrganizationRoles", userId, function* () {
    const response = yield* cps(restApiClient.getUserOrganizationRoles);
    // If the reader returns nothing, an empty table is merged, which leaves the stored roles as
    // they are.
    const roles = tableOf(oneOf(OrganizationPeopleRole))(response) ?? Table();
    // Turns { w: "member" } into { w: { me: "member" } } for the user "me". This is the shape of
    // the role table, so a deep merge can leave other users' roles alone.
    yield* put(
      organizationsActions.onFetchCurrentUserOrganizationRolesSuccess(
        roles.map((role) => OrderedMap([[userId, role]])),
      ),
    );
  });
}
