import type { Data } from "./Data";
import type { Entities, Kind, Role } from "./entities";

/** A person's role in a workspace; none for whoever is not active in it. */
export const roleIn = (data: Data, userId: string, organizationId: string): Role | undefined =>
  data.find("userInOrganization", { userId, organizationId, entityStatus: "exists" })?.role;

/** Whether one person is active in a workspace to which the other belongs or belonged. */
const shareWorkspace = (data: Data, userId: string, otherId: string) =>
  data
    .filter("userInOrganization", { userId: otherId })
    .some(({ organizationId }) => roleIn(data, userId, organizationId));

/** Who may see an entity of each kind. Both what is read and what the feed tells follow these. */
const rules: {
  readonly [K in Kind]: (data: Data, userId: string, entity: Entities[K]) => boolean;
} = {
  user: (data, userId, { id }) => id === userId || shareWorkspace(data, userId, id),
  organization: (data, userId, { id }) => roleIn(data, userId, id) !== undefined,
  userInOrganization: (data, userId, link) =>
    link.userId === userId || roleIn(data, userId, link.organizationId) !== undefined,
};

export const maySee = <K extends Kind>(data: Data, userId: string, kind: K, entity: Entities[K]) =>
  rules[kind](data, userId, entity);
