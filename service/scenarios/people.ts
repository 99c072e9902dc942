/*
 * Creates the users and workspaces of a demo data set. Both functions derive ids with idOf, so
 * addWorkspace refers to its members by the same short names that addUser was given.
 */
import type { Data } from "../Data";
import type { Organization, Role, User } from "../entities";
import { addWorkspaceMember } from "../spaces";
import { idOf } from "./ids";

export const DEMO_PASSWORD = "vendaro";

const WORKSPACE_CREATED_AT = Date.UTC(2026, 0, 5, 9);

export function addUser(
  data: Data,
  name: string,
  firstName: string,
  lastName: string,
  more: Partial<User> = {},
) {
  const id = idOf(name);
  data.insert("user", {
    id,
    email: `${name}@vendaro.test`,
    firstName,
    lastName,
    nickname: name,
    avatarUrl: null,
    isBot: false,
    locale: "en",
    registrationStatus: "registered",
    status: "exists",
    ...more,
  });
  // The password goes to the id made from `name`, so `more` may replace the defaults above but
  // must not bring another `id`.
  data.setPassword(id, DEMO_PASSWORD);
}

export function addWorkspace(
  data: Data,
  key: string,
  name: string,
  people: Readonly<Record<string, Role>>,
  status: Organization["status"] = "exists",
) {
  const id = idOf(key);
  data.insert("organization", { id, name, status, createdAt: WORKSPACE_CREATED_AT, logo: null });
  for (const [person, role] of Object.entries(people)) {
    addWorkspaceMember(data, id, idOf(person), role, idOf(`${key} ${person}`));
  }
}
