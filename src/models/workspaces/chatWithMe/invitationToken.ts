import { extensionDataKeys } from "@/models/workspaces/extensions/extensionEnums";
import { defineRecord, field, fieldsOf, listOf, text } from "@/store/records";

const Row = defineRecord({ token: field(text) });

/** The token of a person's link, from what the extension keeps of their membership. */
export const getInvitationTokenFromExtensionsData = (relationData: unknown): string | null =>
  listOf(Row.read)(fieldsOf(relationData)[extensionDataKeys.CHAT_WITH_ME_TOKEN])?.[0]?.token ??
  null;
