import { EntityStatus } from "@/client/entityEnums";
import { User } from "@/models/accounts/users/User";
import {
  defineRecord,
  field,
  isObject,
  number,
  oneOf,
  text,
  type Reader,
  type RecordOf,
  type RecordType,
} from "@/store/records";
import { OrganizationPeopleRole } from "./organizationEnums";

/** A workspace. */
export const Organization = defineRecord({
  id: field(text, ""),
  name: field(text),
  status: field(oneOf(EntityStatus), EntityStatus.EXISTS),
  createdAt: field(number),
  modifiedAt: field(number),
  /** The address of its picture. */
  logo: field(text),
});
export type Organization = RecordOf<typeof Organization>;

/** A person's membership of a workspace. */
export const UserInOrganization = defineRecord({
  id: field(text),
  role: field(oneOf(OrganizationPeopleRole)),
  /** A deactivated person's is "deleted". */
  entityStatus: field(oneOf(EntityStatus)),
});
export type UserInOrganization = RecordOf<typeof UserInOrganization>;

/** A record inside another. */
const inner =
  <R>(type: RecordType<R>): Reader<R> =>
  (value) =>
    isObject(value) ? type.make(type.read(value)) : undefined;

/** What the feed tells of a membership. */
export const UserInOrganizationChange = defineRecord({
  userId: field(text, ""),
  organizationId: field(text, ""),
  userInOrganization: field(inner(UserInOrganization), UserInOrganization.make()),
  organization: field(inner(Organization), null),
  user: field(inner(User), null),
});
export type UserInOrganizationChange = RecordOf<typeof UserInOrganizationChange>;
