import { defineRecord, field, listOf, number, text, type RecordOf } from "@/store/records";

/** OAuth registration of a user's app. Some responses contain only a part of these fields. */
export const OAuth2Client = defineRecord({
  id: field(text),
  name: field(text),
  thumbnailUrl: field(text),
  accessTokenLifetime: field(number),
  clientSecret: field(text),
  grants: field(listOf(text)),
  redirectUris: field(listOf(text)),
  refreshTokenLifetime: field(number),
});
export type OAuth2Client = RecordOf<typeof OAuth2Client>;
