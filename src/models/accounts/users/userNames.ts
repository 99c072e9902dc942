import type { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import { compareTexts } from "@/store/texts";
import type { User } from "./User";

/** A first or last name from the service, which may be missing. */
export type Name = string | null | undefined;

/** Joins two names. Returns the fallback if the first one is empty, or if either is missing. */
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

/** For users without a nickname, returns the part of the email address before the "@". */
export const getUserNickname = (user: User | undefined): string =>
  user?.nickname || (user?.email ?? "").replace(/@.*/s, "");

export const compareNames = (a = "", b = ""): number =>
  compareTexts(a.toLowerCase(), b.toLowerCase());

export const sortUserIdsByNames = (userIds: Ids, namesById: Table<string, string>): Ids =>
  [...userIds].sort((a, b) => compareNames(namesById.get(a), namesById.get(b)));

/** Removes unnecessary spaces, and replaces the wide spaces that Japanese keyboards type. */
export const prepareFullName = (value: string) => value.trim().replace(/\s{2,}|\u3000/g, " ");

/** Uses the first word as the first name, and all further words as the last name. */
export function splitFullName(value: string) {
  const [firstName = "", ...others] = prepareFullName(value).split(" ");
  return { firstName, lastName: others.join(" ") };
}
