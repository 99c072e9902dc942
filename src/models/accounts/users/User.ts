import { OrderedMap } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import { DateFormat, TimeFormat } from "@/i18n/dateFormats";
import {
  defineRecord,
  parseEntities,
  field,
  flag,
  nullable,
  number,
  oneOf,
  text,
  type RecordOf,
} from "@/store/records";

export const RegistrationStatus = {
  PENDING: "pending",
  REGISTERED: "registered",
  VERIFIED: "verified",
  NOT_VERIFIED: "not_verified",
} as const;
export type RegistrationStatus = (typeof RegistrationStatus)[keyof typeof RegistrationStatus];

/** A user or a bot. Whether a user is online is stored in `userOnlineStatus`, not here. */
export const User = defineRecord({
  id: field(text, ""),
  firstName: field(text),
  lastName: field(text),
  /** Other users type this name after an "@" to mention the user. */
  nickname: field(text),
  email: field(text),
  /** May start with "//" instead of "https://". Call `ensureHttpsUrl` before showing the image. */
  avatarUrl: field(nullable(text)),
  isBot: field(flag, false),
  locale: field(text, "en"),
  dateFormat: field(nullable(text), DateFormat.YearMonthDay),
  timeFormat: field(text, TimeFormat.HoursMinutes),
  /** 0 is Sunday, 1 is Monday. */
  firstDayOfWeek: field(number, 1),
  registrationStatus: field(nullable(oneOf(RegistrationStatus)), null),
  status: field(nullable(oneOf(EntityStatus)), null),
});
export type User = RecordOf<typeof User>;

/** Converts users from a response to records by id, in the order of the response. */
export const parseUsers = (users: unknown) =>
  OrderedMap(parseEntities(users).map((user) => [user.id, User.from(user)]));

export const ensureHttpsUrl = (url: string) => (url.startsWith("//") ? `https:${url}` : url);
