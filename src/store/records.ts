import { OrderedMap, Map as Table } from "immutable";

// Readers validate external data field by field. A value of the wrong type counts as missing.

/** Returns the value if it has the reader's type, otherwise undefined. */
export type Reader<T> = (value: unknown) => T | undefined;

export const text: Reader<string> = (value) => (typeof value === "string" ? value : undefined);
export const number: Reader<number> = (value) =>
  Number.isFinite(value) ? Number(value) : undefined;
export const flag: Reader<boolean> = (value) => (typeof value === "boolean" ? value : undefined);
export const anything: Reader<unknown> = (value) => value;

/** Creates a reader that accepts null, which clears the field. Other readers ignore null. */
export const nullable =
  <T>(read: Reader<T>): Reader<T | null> =>
  (value) =>
    value === null ? null : read(value);

/** Creates a reader for the values of an enum. */
export const oneOf =
  <T extends string | number>(values: Readonly<Record<string, T>>): Reader<T> =>
  (value) =>
    Object.values(values).find((one) => one === value);

/** Creates a reader for arrays. It removes elements of the wrong type. */
export const listOf =
  <T>(read: Reader<T>): Reader<readonly T[]> =>
  (value) =>
    Array.isArray(value)
      ? value.map((element) => read(element)).filter((element) => element !== undefined)
      : undefined;

/** Creates a reader that turns an object into a table, and removes values of the wrong type. */
export const tableOf =
  <T>(read: Reader<T>): Reader<Table<string, T>> =>
  (value) => {
    const entries = readEntries(value, read);
    return entries && Table(entries);
  };

/** Like `tableOf`, but the table keeps the order of its entries. */
export const orderedTableOf =
  <T>(read: Reader<T>): Reader<OrderedMap<string, T>> =>
  (value) => {
    const entries = readEntries(value, read);
    return entries && OrderedMap(entries);
  };

const readEntries = <T>(value: unknown, read: Reader<T>): [string, T][] | undefined =>
  isObject(value)
    ? Object.entries(value).flatMap(([key, entry]) => {
        const known = read(entry);
        return known === undefined ? [] : [[key, known]];
      })
    : undefined;

export const isObject = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

export const asObject = (response: unknown) => (isObject(response) ? response : {});

/** An object with an id. Its other fields are not validated. */
export interface Entity {
  readonly id: string;
  readonly [field: string]: unknown;
}

export const entity: Reader<Entity> = (value) =>
  isObject(value) && text(value.id) ? (value as Entity) : undefined;

/** Returns the elements of a list that have an id, or an empty list if the value is not a list. */
export const parseEntities = (value: unknown): readonly Entity[] => listOf(entity)(value) ?? [];

interface Field<T, Default> {
  readonly read: Reader<T>;
  readonly initial: Default;
}

/** Defines a field of a record by the reader for its type and by its initial value. */
export function field<T>(read: Reader<T>): Field<T, undefined>;
export function field<T, Default extends T | null>(
  read: Reader<T>,
  initial: Default,
): Field<T, Default>;
export function field<T>(read: Reader<T>, initial?: T): Field<T, T | undefined> {
  return { read, initial };
}

type Fields = Readonly<Record<string, Field<unknown, unknown>>>;
type Values<F extends Fields> = {
  readonly [Name in keyof F]: F[Name] extends Field<infer T, infer Default>
    ? T | (Default extends T ? never : Default)
    : never;
};

/** Functions that read and create records of one type. */
export interface RecordType<R> {
  /** Returns only the valid fields of an object from outside the app. */
  readonly read: (value: unknown) => Partial<R>;
  /** Creates a complete record. Missing fields get their initial values. */
  readonly make: (fields?: Partial<R>) => R;
  /** Validates an object from outside the app, and creates a complete record from it. */
  readonly from: (value: unknown) => R;
}

export type RecordOf<Type> = Type extends RecordType<infer R> ? R : never;

/**
 * Defines a record type by its fields:
 *
 *   export const Tag = defineRecord({ id: field(text, ""), color: field(text) });
 *   export type Tag = RecordOf<typeof Tag>;
 *
 * Update a stored record with `{ ...stored, ...Tag.read(body) }`. Fields that the response does not
 * contain then keep their stored values.
 */
export function defineRecord<F extends Fields>(fields: F): RecordType<Values<F>> {
  type R = Values<F>;
  const readers = Object.entries(fields).map(([name, given]) => [name, given.read] as const);
  const initial = Object.fromEntries(
    Object.entries(fields).map(([name, given]) => [name, given.initial]),
  ) as R;
  const read = (value: unknown) => {
    const known: Record<string, unknown> = {};
    if (!isObject(value)) return known as Partial<R>;
    // Use a plain loop, which is fast: a board may have thousands of cards.
    for (const [name, readField] of readers) {
      const given = readField(value[name]);
      if (given !== undefined) known[name] = given;
    }
    return known as Partial<R>;
  };
  const make = (given?: Partial<R>): R => ({ ...initial, ...given });
  return { read, make, from: (value) => make(read(value)) };
}
