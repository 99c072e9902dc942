import type { Map as Table } from "immutable";
import type { Ids } from "../../../store/lists";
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

/** Compares by code, not by the rules of a language, so that the order is the same on every phone. */
export function compareNames(a = "", b = ""): number {
  const [first, second] = [a.toLowerCase(), b.toLowerCase()];
  if (first === second) return 0;
  return first < second ? -1 : 1;
}

export const sortUserIdsByNames = (userIds: Ids, namesById: Table<string, string>): Ids =>
  [...userIds].sort((a, b) => compareNames(namesById.get(a), namesById.get(b)));
