import { OrderedMap } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import { DateFormat, TimeFormat } from "@/i18n/dateFormats";
import {
  defineRecord,
  entitiesOf,
  field,
  flag,
  nullable,
  number,
  oneOf,
  text,
  type RecordOf,
} from "@/store/records";

/** How far somebody got with making an account. */
export const RegistrationStatus = {
  PENDING: "pending",
  REGISTERED: "registered",
  VERIFIED: "verified",
  NOT_VERIFIED: "not_verified",
} as const;
export type RegistrationStatus = (typeof RegistrationStatus)[keyof typeof RegistrationStatus];

/** A person, or a bot. Whether they are online stands in a table of its own. */
export const User = defineRecord({
  id: field(text, ""),
  firstName: field(text),
  lastName: field(text),
  /** By which the person is mentioned. */
  nickname: field(text),
  email: field(text),
  /** May lack its scheme: show it through `ensureHttpsUrl`. */
  avatarUrl: field(nullable(text)),
  isBot: field(flag, false),
  locale: field(text, "en"),
  dateFormat: field(nullable(text), DateFormat.YearMonthDay),
  timeFormat: field(text, TimeFormat.HoursMinutes),
  /** 0 is Sunday. */
  firstDayOfWeek: field(number, 1),
  registrationStatus: field(nullable(oneOf(RegistrationStatus)), null),
  status: field(nullable(oneOf(EntityStatus)), null),
});
export type User = RecordOf<typeof User>;

/** The people of an answer, in its order. */
export const makeUsers = (users: unknown) =>
  OrderedMap(entitiesOf(users).map((user) => [user.id, User.from(user)]));

export const ensureHttpsUrl = (url: string) => (url.startsWith("//") ? `https:${url}` : url);
