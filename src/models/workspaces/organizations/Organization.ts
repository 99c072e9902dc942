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
  /** URL of the logo. */
  logo: field(text),
});
export type Organization = RecordOf<typeof Organization>;

/** Membership of a user in a workspace. */
export const UserInOrganization = defineRecord({
  id: field(text),
  role: field(oneOf(OrganizationPeopleRole)),
  /** "deleted" means that the user is deactivated in this workspace. */
  entityStatus: field(oneOf(EntityStatus)),
});
export type UserInOrganization = RecordOf<typeof UserInOrganization>;

/** Creates a reader for a record that is a field of another record. */
const createRecordReader =
  <R>(type: RecordType<R>): Reader<R> =>
  (value) =>
    isObject(value) ? type.make(type.read(value)) : undefined;

/** Feed message about a new, changed or deleted membership. */
export const UserInOrganizationChange = defineRecord({
  userId: field(text, ""),
  organizationId: field(text, ""),
  userInOrganization: field(createRecordReader(UserInOrganization), UserInOrganization.make()),
  organization: field(createRecordReader(Organization), null),
  user: field(createRecordReader(User), null),
});
export type UserInOrganizationChange = RecordOf<typeof UserInOrganizationChange>;
