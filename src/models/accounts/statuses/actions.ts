import type { EntityActivity } from "@/client/FeedActivity";
import { defineActions } from "@/store/actions";
import { getMapOfRecords } from "@/store/lists";
import { parseEntities, asObject, text } from "@/store/records";
import { UserStatus } from "./UserStatus";

const parseStatus = ({ body }: EntityActivity) => UserStatus.from(body);

export const usersStatusActions = defineActions("UsersStatusModel", {
  onInit: () => undefined,
  /** Sets the status of the signed-in user. */
  onSetUserStatus: (fields: Partial<UserStatus>) => fields,
  onSetUserStatusSuccess: (status: UserStatus) => status,
  onRemoveUserStatus: () => undefined,

  // Data from the service

  onBatchUserStatusData: (statuses: unknown) =>
    getMapOfRecords(parseEntities(statuses), UserStatus.from),
  onCreateUserStatusData: parseStatus,
  onUpdateUserStatusData: parseStatus,
  onDeleteUserStatusData: ({ body }: EntityActivity) => ({ id: text(asObject(body).id) ?? "" }),
});
