import { Map as Table } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import { DateFormat, TimeFormat } from "@/i18n/dateFormats";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createValueEqualSelector } from "@/store/selectors";
import type { UsersState } from "./reducer";
import { ensureHttpsUrl, RegistrationStatus, type User } from "./User";
import { getInitials } from "./userInitials";
import { getUserNickname } from "./userNames";

export interface UserProps {
  readonly userId: string | null | undefined;
}

const selectUsersDomain = (state: RootState): UsersState => state.UsersModel;
const selectUsersData = (state: RootState) => state.UsersModel.usersData;
const selectCurrentUserId = (state: RootState) => state.UsersModel.currentUserId;

const selectUser = (state: RootState, { userId }: UserProps): User | undefined =>
  selectUsersData(state).get(userId ?? "");
const selectCurrentUser = (state: RootState) =>
  selectUser(state, { userId: selectCurrentUserId(state) });

const createAllUsersSelector = <V>(read: (user: User) => V) =>
  createValueEqualSelector([selectUsersData], (users) => users.map((user) => read(user)));
const createUserSelector =
  <V>(read: (user: User | undefined) => V) =>
  (state: RootState, props: UserProps): V =>
    read(selectUser(state, props));
const createCurrentUserSelector =
  <V>(read: (user: User | undefined) => V) =>
  (state: RootState): V =>
    read(selectCurrentUser(state));

const getFirstName = (user: User | undefined) => user?.firstName ?? "";
const getLastName = (user: User | undefined) => user?.lastName ?? "";
const getFullName = (user: User | undefined) => `${getFirstName(user)} ${getLastName(user)}`;
const getEmail = (user: User | undefined) => user?.email ?? "";
const getAvatarUrl = (user: User | undefined) => user?.avatarUrl ?? "";

const noIds: Ids = [];

export const usersSelectors = {
  selectUsersDomain,
  selectUsersData,
  selectUsersOrganizations: (state: RootState) => state.UsersModel.userOrganizationIds,
  selectCurrentUserId,
  selectUsersOnlineStatus: (state: RootState) => state.UsersModel.userOnlineStatus,

  // Values of all users, by user id

  selectUsersFirstName: createAllUsersSelector((user) => user.firstName),
  selectUsersLastName: createAllUsersSelector((user) => user.lastName),
  selectUsersEmail: createAllUsersSelector((user) => user.email),
  selectUsersAvatarUrl: createAllUsersSelector((user) => user.avatarUrl),
  selectUsersNicknames: createAllUsersSelector(getUserNickname),
  selectUsersName: createAllUsersSelector((user) =>
    user.firstName && user.lastName ? getFullName(user) : getEmail(user),
  ),
  selectUsersSearchName: createAllUsersSelector((user) =>
    [user.firstName, user.lastName].filter(Boolean).concat(getEmail(user)).join(" "),
  ),
  selectUsersRegistrationStatus: createAllUsersSelector((user) => user.registrationStatus),
  selectUserIdsByEmails: createValueEqualSelector([selectUsersData], (users) =>
    Table([...users.values()].flatMap(({ id, email }) => (email ? [[email, id] as const] : []))),
  ),

  // Values of the signed-in user

  selectCurrentUser,
  selectCurrentUserFirstName: createCurrentUserSelector(getFirstName),
  selectCurrentUserLastName: createCurrentUserSelector(getLastName),
  selectCurrentUserFullName: createCurrentUserSelector((user) => (user ? getFullName(user) : "")),
  selectCurrentUserNickname: createCurrentUserSelector(getUserNickname),
  selectCurrentUserEmail: createCurrentUserSelector(getEmail),
  selectCurrentUserAvatarUrl: createCurrentUserSelector(getAvatarUrl),
  selectCurrentUserOrganizationIds: (state: RootState) =>
    state.UsersModel.userOrganizationIds.get(selectCurrentUserId(state) ?? "", noIds),
  selectCurrentUserLocale: createCurrentUserSelector((user) => user?.locale || "en"),
  /** Returns `DayMonthYear` if no user is signed in, or if the user's date format is null. */
  selectCurrentUserDateFormat: createCurrentUserSelector(
    (user) => user?.dateFormat || DateFormat.DayMonthYear,
  ),
  selectCurrentUserFirstDayOfWeek: createCurrentUserSelector((user) => user?.firstDayOfWeek ?? 1),

  // Values of the user with the given id

  selectUser,
  selectUserFirstName: createUserSelector(getFirstName),
  selectUserLastName: createUserSelector(getLastName),
  selectUserFullName: createUserSelector((user) => getFullName(user).trim()),
  selectUserNickname: createUserSelector(getUserNickname),
  selectUserFullNameOrNickname: createUserSelector(
    (user) => getFullName(user).trim() || getUserNickname(user),
  ),
  selectUserInitials: createUserSelector((user) =>
    getInitials(user?.firstName, user?.lastName, user?.email),
  ),
  selectUserEmail: createUserSelector((user) => getEmail(user).toLowerCase()),
  selectUserAvatarUrl: createUserSelector((user) => ensureHttpsUrl(getAvatarUrl(user))),
  selectUserTimeFormat: createUserSelector((user) => user?.timeFormat ?? TimeFormat.HoursMinutes),
  selectUserIsExist: createUserSelector((user) => !!user),
  selectUserIsBot: createUserSelector((user) => !!user?.isBot),
  selectUserRegistrationStatus: createUserSelector((user) => user?.registrationStatus ?? null),
  selectIsUserRegistered: createUserSelector(
    (user) => user?.registrationStatus === RegistrationStatus.REGISTERED,
  ),
  selectUserAccountStatus: createUserSelector((user) => user?.status ?? null),
  selectIsUserAccountDeleted: createUserSelector((user) => user?.status === EntityStatus.DELETED),
  selectUserIsOnline: (state: RootState, { userId }: UserProps) =>
    state.UsersModel.userOnlineStatus.get(userId ?? ""),
};
