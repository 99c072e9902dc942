import { extensionDataKeys } from "@/models/workspaces/extensions/extensionEnums";
import { defineRecord, field, fieldsOf, listOf, text } from "@/store/records";

const Row = defineRecord({ token: field(text) });

/**
 * Returns the token of a user's invitation link. `relationData` is the response with the
 * extension's data about this user.
 */
export const getInvitationTokenFromExtensionsData = (relationData: unknown): string | null =>
  listOf(Row.read)(fieldsOf(relationData)[extensionDataKeys.CHAT_WITH_ME_TOKEN])?.[0]?.token ??
  null;
