import type { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import { compareTexts } from "@/store/texts";
import type { User } from "./User";

/** A name as the service has it, which may have none. */
export type Name = string | null | undefined;

/** How a person is called; the fallback where no first name is known. */
export function getUserName(
  firstName: Name,
  lastName: Name,
  fallback: string,
  lastNameFirst = false,
): string {
  if (!firstName || typeof lastName !== "string") return fallback;
  if (!lastName) return firstName;
  return lastNameFirst ? `${lastName} ${firstName}` : `${firstName} ${lastName}`;
}

/** By which a person is mentioned. */
export const getUserNickname = (user: User | undefined): string =>
  user?.nickname || (user?.email ?? "").replace(/@.*/s, "");

export const compareNames = (a = "", b = ""): number =>
  compareTexts(a.toLowerCase(), b.toLowerCase());

export const sortUserIdsByNames = (userIds: Ids, namesById: Table<string, string>): Ids =>
  [...userIds].sort((a, b) => compareNames(namesById.get(a), namesById.get(b)));

/** Without needless blanks, and with plain ones: Japanese keyboards type a wide one. */
export const prepareFullName = (value: string) => value.trim().replace(/\s{2,}|\u3000/g, " ");

/** The first word is the first name, and all others together are the last. */
export function splitFullName(value: string) {
  const [firstName = "", ...others] = prepareFullName(value).split(" ");
  return { firstName, lastName: others.join(" ") };
}
