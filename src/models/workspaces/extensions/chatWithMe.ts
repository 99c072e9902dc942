import { defineActions } from "@/store/actions";
import { defineRecord, field, fieldsOf, listOf, text } from "@/store/records";
import { extensionDataKeys } from "./extensionEnums";

/** A person's link by which others can write to them. Only the web client answers these actions. */
export const chatWithMeActions = defineActions("ChatWithMeModel", {
  onFetchInvitationToken: () => undefined,
  onFetchInvitationTokenSuccess: (token: string) => ({ token }),
});

const Row = defineRecord({ token: field(text) });

/** The token of that link, from what the extension keeps of a membership. */
export const getInvitationTokenFromExtensionsData = (relationData: unknown): string | undefined =>
  listOf(Row.read)(fieldsOf(relationData)[extensionDataKeys.CHAT_WITH_ME_TOKEN])?.[0]?.token;
