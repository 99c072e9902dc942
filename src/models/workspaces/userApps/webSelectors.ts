import { Map as Table } from "immutable";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { userListSelectors } from "@/models/accounts/users/userListSelectors";
import type { Ids } from "@/store/lists";
import { createKeyedSelector, createValueEqualSelector } from "@/store/selectors";
import type { WebState } from "@/store/webState";
import { AppUserRole } from "./UserApp";

interface AppProps {
  readonly appId: string;
}

const noIds: Ids = [];
const noRoles: Table<string, string> = Table();

const userAppsDomain = (state: WebState) => state.UserAppsModel;
const selectOAuthClientIdByAppIdDomain = (state: WebState) =>
  userAppsDomain(state).oAuthClientIdByAppId;
const selectAppUserIdsDomain = (state: WebState) => userAppsDomain(state).appUserIds;
const selectAppUsersRoleDomain = (state: WebState) => userAppsDomain(state).appUsersRole;

const selectAppUserIds = (state: WebState, { appId }: AppProps) =>
  selectAppUserIdsDomain(state).get(appId, noIds);
const selectAppUsersRole = (state: WebState, { appId }: AppProps) =>
  selectAppUsersRoleDomain(state).get(appId, noRoles);
const selectUserInAppRole = (
  state: WebState,
  { appId, userId }: AppProps & { readonly userId: string },
) => selectAppUsersRole(state, { appId }).get(userId);

export const userAppsSelectors = {
  userAppsDomain,
  selectOAuthClientIdByAppIdDomain,
  selectAppUserIdsDomain,
  selectAppUsersRoleDomain,

  selectOAuthClientIdByAppId: (state: WebState, { appId }: AppProps) =>
    selectOAuthClientIdByAppIdDomain(state).get(appId),
  selectAppUserIds,
  selectAppUsersRole,
  selectUserInAppRole,
  selectIsCurrentUserAppOwner(state: WebState, { appId }: AppProps) {
    const userId = usersSelectors.selectCurrentUserId(state) ?? "";
    return selectUserInAppRole(state, { appId, userId }) === AppUserRole.OWNER;
  },
  selectCurrentUserAppIds: createValueEqualSelector(
    [selectAppUserIdsDomain, usersSelectors.selectCurrentUserId],
    (appUserIds, userId): Ids => [
      ...appUserIds.filter((userIds) => userIds.includes(userId ?? "")).keys(),
    ],
  ),
  /** Users who can still be added to the app. */
  selectAppNotAssignedUserIds: createKeyedSelector(
    ["appId"],
    [userListSelectors.selectUserIds, selectAppUserIds],
    (allIds, appUserIds) => allIds.filter((userId) => !appUserIds.includes(userId)),
  ),
};
