import type { EntityActivity } from "@/client/FeedActivity";
import { defineActions } from "@/store/actions";
import { getMapOfRecords } from "@/store/lists";
import { entitiesOf, fieldsOf, text } from "@/store/records";
import { UserStatus } from "./UserStatus";

const readStatus = ({ body }: EntityActivity) => UserStatus.from(body);

export const usersStatusActions = defineActions("UsersStatusModel", {
  onInit: () => undefined,
  /** Sets the status of the signed-in person. */
  onSetUserStatus: (fields: Partial<UserStatus>) => fields,
  onSetUserStatusSuccess: (status: UserStatus) => status,
  onRemoveUserStatus: () => undefined,

  // What the service tells

  onBatchUserStatusData: (statuses: unknown) =>
    getMapOfRecords(entitiesOf(statuses), UserStatus.from),
  onCreateUserStatusData: readStatus,
  onUpdateUserStatusData: readStatus,
  onDeleteUserStatusData: ({ body }: EntityActivity) => ({ id: text(fieldsOf(body).id) ?? "" }),
});
