import type { Data } from "./Data";
import type { EntityKind } from "./entities";
import { invalid, Refusal } from "./Refusal";
import type { Call } from "./routing";

type FieldParser<Value> = (value: unknown) => Value;
type FieldParsers = Readonly<Record<string, FieldParser<unknown>>>;

/** Parses the fields in `shape`. Omits fields that the body does not contain. */
export function parsePartialFields<S extends FieldParsers>(body: Call["body"], shape: S) {
  const given = Object.entries(shape).filter(([name]) => name in body);
  return Object.fromEntries(given.map(([name, read]) => [name, read(body[name])])) as {
    readonly [Name in keyof S]?: ReturnType<S[Name]>;
  };
}

/** Parses the fields in `shape`. Refuses the request if a field is missing. */
export function parseFields<S extends FieldParsers>(body: unknown, shape: S) {
  if (typeof body !== "object" || body === null) throw invalid();
  const given = body as Call["body"];
  return Object.fromEntries(
    Object.entries(shape).map(([name, read]) => [name, read(given[name])]),
  ) as { readonly [Name in keyof S]: ReturnType<S[Name]> };
}

export const text: FieldParser<string> = (value) => {
  if (typeof value !== "string") throw invalid();
  return value;
};

export const nonEmptyText: FieldParser<string> = (value) => {
  if (!value) throw invalid();
  return text(value);
};

export const emailAddress: FieldParser<string> = (value) => {
  const address = text(value).trim().toLowerCase();
  // Exclude "@" from both parts. Otherwise, this check takes minutes for a long row of "@" signs.
  if (!/^[^\s@]+@[^\s@]+$/.test(address)) throw invalid();
  return address;
};

export const number: FieldParser<number> = (value) => {
  if (typeof value !== "number" || !Number.isFinite(value)) throw invalid();
  return value;
};

export const flag: FieldParser<boolean> = (value) => {
  if (typeof value !== "boolean") throw invalid();
  return value;
};

export const nullable =
  <Value>(read: FieldParser<Value>): FieldParser<Value | null> =>
  (value) =>
    value === null ? null : read(value);

/** Parses a time in milliseconds or as an ISO string. Responses always contain milliseconds. */
export const time: FieldParser<number> = (value) =>
  number(typeof value === "string" ? Date.parse(value) : value);

export const oneOf =
  <Value extends string>(...values: readonly Value[]): FieldParser<Value> =>
  (value) => {
    const found = values.find((known) => known === value);
    if (found === undefined) throw invalid();
    return found;
  };

export const listOf =
  <Value>(read: FieldParser<Value>): FieldParser<readonly Value[]> =>
  (value) => {
    if (!Array.isArray(value)) throw invalid();
    return value.map(read);
  };

/** Returns the id that the app has generated for a new entity, if it is valid and unused. */
export function checkNewId(data: Data, kind: EntityKind, id: string): string {
  if (!/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/.test(id)) throw invalid();
  if (data.get(kind, id)) throw new Refusal(409, "ERROR_OBJECT_ALREADY_EXISTS");
  return id;
}
