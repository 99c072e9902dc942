import { defineRecord, field, text } from "@/store/records";

/** What a person may do with an app. */
export const AppUserRole = { OWNER: "owner", COLLABORATOR: "collaborator" } as const;
export type AppUserRole = (typeof AppUserRole)[keyof typeof AppUserRole];

/** An app that reaches the service for people who allow it. */
export const UserApp = defineRecord({
  id: field(text, ""),
  /** The client as which the service knows it. */
  oauthClientId: field(text),
});
