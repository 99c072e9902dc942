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

const ofEverybody = <V>(read: (user: User) => V) =>
  createValueEqualSelector([selectUsersData], (users) => users.map((user) => read(user)));
const ofUser =
  <V>(read: (user: User | undefined) => V) =>
  (state: RootState, props: UserProps): V =>
    read(selectUser(state, props));
const ofCurrentUser =
  <V>(read: (user: User | undefined) => V) =>
  (state: RootState): V =>
    read(selectCurrentUser(state));

const firstNameOf = (user: User | undefined) => user?.firstName ?? "";
const lastNameOf = (user: User | undefined) => user?.lastName ?? "";
const fullNameOf = (user: User | undefined) => `${firstNameOf(user)} ${lastNameOf(user)}`;
const emailOf = (user: User | undefined) => user?.email ?? "";
const avatarUrlOf = (user: User | undefined) => user?.avatarUrl ?? "";

const noIds: Ids = [];

export const usersSelectors = {
  selectUsersDomain,
  selectUsersData,
  selectUsersOrganizations: (state: RootState) => state.UsersModel.userOrganizationIds,
  selectCurrentUserId,
  selectUsersOnlineStatus: (state: RootState) => state.UsersModel.userOnlineStatus,

  // Values of all users, by user id

  selectUsersFirstName: ofEverybody((user) => user.firstName),
  selectUsersLastName: ofEverybody((user) => user.lastName),
  selectUsersEmail: ofEverybody((user) => user.email),
  selectUsersAvatarUrl: ofEverybody((user) => user.avatarUrl),
  selectUsersNicknames: ofEverybody(getUserNickname),
  selectUsersName: ofEverybody((user) =>
    user.firstName && user.lastName ? fullNameOf(user) : emailOf(user),
  ),
  selectUsersSearchName: ofEverybody((user) =>
    [user.firstName, user.lastName].filter(Boolean).concat(emailOf(user)).join(" "),
  ),
  selectUsersRegistrationStatus: ofEverybody((user) => user.registrationStatus),
  selectUserIdsByEmails: createValueEqualSelector([selectUsersData], (users) =>
    Table([...users.values()].flatMap(({ id, email }) => (email ? [[email, id] as const] : []))),
  ),

  // Values of the signed-in user

  selectCurrentUser,
  selectCurrentUserFirstName: ofCurrentUser(firstNameOf),
  selectCurrentUserLastName: ofCurrentUser(lastNameOf),
  selectCurrentUserFullName: ofCurrentUser((user) => (user ? fullNameOf(user) : "")),
  selectCurrentUserNickname: ofCurrentUser(getUserNickname),
  selectCurrentUserEmail: ofCurrentUser(emailOf),
  selectCurrentUserAvatarUrl: ofCurrentUser(avatarUrlOf),
  selectCurrentUserOrganizationIds: (state: RootState) =>
    state.UsersModel.userOrganizationIds.get(selectCurrentUserId(state) ?? "", noIds),
  selectCurrentUserLocale: ofCurrentUser((user) => user?.locale || "en"),
  /**
   * If the user has no date format, returns `DayMonthYear`, not the `YearMonthDay` of new user
   * records.
   */
  selectCurrentUserDateFormat: ofCurrentUser((user) => user?.dateFormat || DateFormat.DayMonthYear),
  selectCurrentUserFirstDayOfWeek: ofCurrentUser((user) => user?.firstDayOfWeek ?? 1),

  // Values of the user with the given id

  selectUser,
  selectUserFirstName: ofUser(firstNameOf),
  selectUserLastName: ofUser(lastNameOf),
  selectUserFullName: ofUser((user) => fullNameOf(user).trim()),
  selectUserNickname: ofUser(getUserNickname),
  selectUserFullNameOrNickname: ofUser((user) => fullNameOf(user).trim() || getUserNickname(user)),
  selectUserInitials: ofUser((user) => getInitials(user?.firstName, user?.lastName, user?.email)),
  selectUserEmail: ofUser((user) => emailOf(user).toLowerCase()),
  selectUserAvatarUrl: ofUser((user) => ensureHttpsUrl(avatarUrlOf(user))),
  selectUserTimeFormat: ofUser((user) => user?.timeFormat ?? TimeFormat.HoursMinutes),
  selectUserIsExist: ofUser((user) => !!user),
  selectUserIsBot: ofUser((user) => !!user?.isBot),
  selectUserRegistrationStatus: ofUser((user) => user?.registrationStatus ?? null),
  selectIsUserRegistered: ofUser(
    (user) => user?.registrationStatus === RegistrationStatus.REGISTERED,
  ),
  selectUserAccountStatus: ofUser((user) => user?.status ?? null),
  selectIsUserAccountDeleted: ofUser((user) => user?.status === EntityStatus.DELETED),
  selectUserIsOnline: (state: RootState, { userId }: UserProps) =>
    state.UsersModel.userOnlineStatus.get(userId ?? ""),
};
