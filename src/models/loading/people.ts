import { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import { defineRecord, field, isObject, listOf, text } from "@/store/records";

const Member = defineRecord({ userId: field(text, ""), role: field(text, "") });

const parseMembers = (people: unknown) =>
  (listOf(Member.from)(people) ?? []).filter(({ userId }) => userId !== "");

/** Returns the members of a space or card, and the role of each member. */
export function parsePeopleRoles(people: unknown) {
  const entries = parseMembers(people);
  return {
    peopleIds: entries.map(({ userId }) => userId),
    peopleRole: Table(entries.map(({ userId, role }) => [userId, role])),
  };
}

interface MembersByObject {
  readonly peopleIds: Table<string, Ids>;
  readonly peopleRole: Table<string, Table<string, string>>;
}

/**
 * Returns the members of several spaces or cards. If an object has no entry in the response, its
 * stored members are deleted. If its entry is an empty list, they do not change.
 */
export function parseObjectPeople(
  peopleByObject: unknown,
  objectIds: readonly string[],
): MembersByObject {
  const { peopleIds, peopleRole } = parseObjectPeopleAsMaps(peopleByObject, objectIds);
  return { peopleIds: Table(peopleIds), peopleRole: Table(peopleRole) };
}

/** Like `parseObjectPeople`, but returns native Maps, which are faster for large boards. */
export function parseObjectPeopleAsMaps(peopleByObject: unknown, objectIds: readonly string[]) {
  if (!isObject(peopleByObject)) throw new Error("The response lacks the members of its objects");
  const peopleIds = new Map<string, Ids>();
  const peopleRole = new Map<string, Table<string, string>>();
  for (const id of objectIds) {
    const people = Object.hasOwn(peopleByObject, id) ? peopleByObject[id] : undefined;
    if (Array.isArray(people) && people.length === 0) continue;
    const parsed = parsePeopleRoles(people);
    peopleIds.set(id, parsed.peopleIds);
    peopleRole.set(id, parsed.peopleRole);
  }
  return { peopleIds, peopleRole };
}

/** Returns data for several spaces or cards that all have the same single member. */
export const generateObjectPeople = (
  objectIds: readonly string[],
  userId: string,
  role: string,
): MembersByObject => ({
  peopleIds: Table(objectIds.map((id) => [id, [userId]])),
  peopleRole: Table(objectIds.map((id) => [id, Table([[userId, role]])])),
});
