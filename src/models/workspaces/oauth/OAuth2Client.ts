import { defineRecord, field, listOf, number, text, type RecordOf } from "@/store/records";

/** How an app that somebody has made is known to the service. Some answers have only a part of it. */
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
