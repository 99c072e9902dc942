import type { Map as Table } from "immutable";
import type { EntityActivity } from "@/client/FeedActivity";
import { parseUsers } from "@/models/accounts/users/User";
import type { PickedFile } from "@/models/chat/files/File";
import { parsePeopleRoles } from "@/models/loading/people";
import { OAuth2Client } from "@/models/workspaces/oauth/OAuth2Client";
import { defineActions } from "@/store/actions";
import type { Ids } from "@/store/lists";
import { asObject, text } from "@/store/records";
import { AppUserRole, UserApp } from "./UserApp";

export const userAppsActions = defineActions("UserAppsModel", {
  onFetchUserApps: () => undefined,
  /** Only the web client uses this action. */
  onFetchUserAppsSuccess: (apps: object) => apps,
  onCreateUserApp: (app: object) => app,
  onCreateUserAppSuccess: (appId: string, oAuthClient: unknown, currentUserId: string) => ({
    appId,
    oAuthClient: OAuth2Client.read(oAuthClient),
    currentUserId,
  }),
  onUpdateUserApp: (appId: string, app: object) => ({ appId, app }),
  onUpdateUserAppSuccess: (appId: string, oAuthClient: unknown) => ({
    appId,
    oAuthClient: OAuth2Client.read(oAuthClient),
  }),
  onUploadClientThumbnail: (appId: string, file: PickedFile | undefined) => ({ appId, file }),
  onDeleteUserApp: (appId: string) => ({ appId }),
  onDeleteUserAppSuccess: (appId: string, oAuthClientId: string | undefined) => ({
    appId,
    oAuthClientId,
  }),
  onRegenerateClientSecret: (oAuthClientId: string) => ({ oAuthClientId }),
  onRegenerateClientSecretSuccess: (oAuthClientId: string, oAuthClientSecret: string) => ({
    oAuthClientId,
    oAuthClientSecret,
  }),
  onBatchOAuthClientIdByAppId: (oAuthClientIdByAppId: Table<string, string>) => ({
    oAuthClientIdByAppId,
  }),

  // Users who work on an app

  onAddCollaborator: (appId: string, userId: string, role: string = AppUserRole.COLLABORATOR) => ({
    appId,
    userId,
    role,
  }),
  onRemoveCollaborator: (appId: string, userId: string) => ({ appId, userId }),
  onInviteCollaborator: (
    appId: string,
    email: string,
    role: string = AppUserRole.COLLABORATOR,
  ) => ({ appId, email, role }),
  onInviteCollaboratorSuccess: (appId: string, userId: string, role: string) => ({
    appId,
    userId,
    role,
  }),
  onBatchAppUserIds: (appUserIds: Table<string, Ids>) => ({ appUserIds }),
  onBatchAppUsersRole: (appUsersRole: Table<string, Table<string, string>>) => ({ appUsersRole }),

  // Feed messages

  onCreateUserAppData: ({ body }: EntityActivity) => {
    const { app, oAuthClient } = asObject(body);
    return { app: UserApp.from(app), oAuthClient: OAuth2Client.read(oAuthClient) };
  },
  onDeleteUserAppData: ({ body }: EntityActivity) => ({
    appId: UserApp.from(asObject(body).app).id,
  }),
  onCreateUserInApp: (body: unknown) => {
    const { appId, app, users, appMembers, oAuthClient } = asObject(body);
    const { peopleIds, peopleRole } = parsePeopleRoles(appMembers);
    return {
      appId: text(appId) ?? "",
      app: UserApp.from(app),
      usersData: parseUsers(users),
      appUserIds: peopleIds,
      appUsersRole: peopleRole,
      oAuthClient: OAuth2Client.read(oAuthClient),
    };
  },
  onDeleteUserInApp: (body: unknown) => {
    const { appId, userId } = asObject(body);
    return { appId: text(appId) ?? "", userId: text(userId) ?? "" };
  },
});

export type UserAppsAction<Name extends keyof typeof userAppsActions> = ReturnType<
  (typeof userAppsActions)[Name]
>;
