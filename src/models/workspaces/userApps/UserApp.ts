import { defineRecord, field, text } from "@/store/records";

/** Role of a user who works on an app. */
export const AppUserRole = { OWNER: "owner", COLLABORATOR: "collaborator" } as const;
export type AppUserRole = (typeof AppUserRole)[keyof typeof AppUserRole];

/** An app that a user has created. It can access the data of all users who allow this. */
export const UserApp = defineRecord({
  id: field(text, ""),
  oauthClientId: field(text),
});
