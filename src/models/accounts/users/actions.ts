import { Map as Table } from "immutable";
import type { EntityActivity } from "@/client/FeedActivity";
import type { PickedFile } from "@/models/chat/files/File";
import { defineActions } from "@/store/actions";
import type { Ids } from "@/store/lists";
import { parseEntities, entity, flag } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import { parseUsers, User } from "./User";

const parseUserActivity = ({ body }: EntityActivity) => ({
  userData: User.from(body),
  isOnline: flag(entity(body)?.isOnline),
});

const { currentUserId, ...actions } = defineActions("UsersModel", {
  onInit: () => undefined,
  onInitSuccess: (actionResult: ActionResult) => ({ actionResult }),
  onInitFailure: (actionResult: ActionResult) => ({ actionResult }),
  currentUserId: (userId?: string) => ({ userId }),

  // Profile of the signed-in user

  onUpdateUser: (userSettings?: Partial<User> | null, ignoreDebounce = false) => ({
    userSettings,
    ignoreDebounce,
  }),
  onUpdateUserSuccess: (actionResult: ActionResult<{ readonly user: Partial<User> }>) => ({
    actionResult,
  }),
  onUpdateUserFailure: (actionResult: ActionResult) => ({ actionResult }),
  onFirstNameUpdate: (userId: string, firstName: string) => ({ userId, firstName }),
  onLastNameUpdate: (userId: string, lastName: string) => ({ userId, lastName }),
  onNicknameUpdate: (userId: string, nickname: string) => ({ userId, nickname }),
  onEmailUpdate: (userId: string, email: string) => ({ userId, email }),
  onAvatarUpdate: (userId: string, avatarUrl: string | null) => ({ userId, avatarUrl }),
  onAvatarUpload: (file: PickedFile | undefined) => ({ file }),
  onGravatarSet: () => undefined,

  // Data of all users

  onCreateUser: (user: unknown) => ({ user: User.from(user) }),
  onDeleteUser: (userId: string) => ({ userId }),
  onBatchUsersData: (users: unknown) => ({ usersData: parseUsers(users) }),
  /** Skips the signed-in user, because the app itself knows whether this user is online. */
  onBatchUserOnlineStatus: (users: unknown, signedInUserId: string | null | undefined) => ({
    userOnlineStatus: Table(
      parseEntities(users)
        .filter(({ id }) => id !== signedInUserId)
        .map(({ id, isOnline }) => [id, flag(isOnline) ?? false]),
    ),
  }),
  onCreateUserData: parseUserActivity,
  onUpdateUserData: parseUserActivity,
  onSetIsUserOnline: (userId: string, isOnline: boolean) => ({ userId, isOnline }),
  onCreateUserOrganizations: (userId: string, organizationIds: Ids) => ({
    userId,
    userOrganizations: organizationIds,
  }),
});

export const usersActions = { ...actions, setCurrentUserId: currentUserId };
