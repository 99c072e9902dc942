import { extensionDataKeys } from "@/models/workspaces/extensions/extensionEnums";
import { defineRecord, field, asObject, listOf, text } from "@/store/records";

const TokenRecord = defineRecord({ token: field(text) });

/** Returns the token of a user's invitation link from the extension's data about this user. */
export const getInvitationTokenFromExtensionsData = (relationData: unknown): string | null =>
  listOf(TokenRecord.read)(asObject(relationData)[extensionDataKeys.CHAT_WITH_ME_TOKEN])?.[0]
    ?.token ?? null;
