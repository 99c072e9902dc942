import { OrderedMap, Map as Table } from "immutable";

// What comes from outside is read here, field by field. A value of the wrong kind counts as absent.

/** Gives the value if it is of the reader's kind. */
export type Reader<T> = (value: unknown) => T | undefined;

export const text: Reader<string> = (value) => (typeof value === "string" ? value : undefined);
export const number: Reader<number> = (value) =>
  Number.isFinite(value) ? Number(value) : undefined;
export const flag: Reader<boolean> = (value) => (typeof value === "boolean" ? value : undefined);
export const anything: Reader<unknown> = (value) => value;

/** For a field that null clears; elsewhere null counts as absent. */
export const nullable =
  <T>(read: Reader<T>): Reader<T | null> =>
  (value) =>
    value === null ? null : read(value);

/** One of the values of an enumeration. */
export const oneOf =
  <T extends string | number>(values: Readonly<Record<string, T>>): Reader<T> =>
  (value) =>
    Object.values(values).find((one) => one === value);

/** A list; elements of the wrong kind are left out. */
export const listOf =
  <T>(read: Reader<T>): Reader<readonly T[]> =>
  (value) =>
    Array.isArray(value)
      ? value.map((element) => read(element)).filter((element) => element !== undefined)
      : undefined;

/** An object that serves as a table, such as one from ids to names. */
export const tableOf =
  <T>(read: Reader<T>): Reader<Table<string, T>> =>
  (value) => {
    const entries = readEntries(value, read);
    return entries && Table(entries);
  };

/** The same for a table that keeps its order. */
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

/** What an answer carries, each field still to be read; nothing, where it is no object. */
export const fieldsOf = (answer: unknown) => (isObject(answer) ? answer : {});

/** An object with an id, whose other fields are still to be read. */
export interface Entity {
  readonly id: string;
  readonly [field: string]: unknown;
}

export const entity: Reader<Entity> = (value) =>
  isObject(value) && text(value.id) ? (value as Entity) : undefined;

/** The objects with an id of a list that an answer carries; none, where it is no list. */
export const entitiesOf = (value: unknown): readonly Entity[] => listOf(entity)(value) ?? [];

interface Field<T, Default> {
  readonly read: Reader<T>;
  readonly initial: Default;
}

/** A field of a record: what it holds, and what stands there until something is known. */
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

/** How a kind of record is read and made. */
export interface RecordType<R> {
  /** The fields that an object from outside carries, and no others. */
  readonly read: (value: unknown) => Partial<R>;
  /** A whole record: what is not given has its initial value. */
  readonly make: (fields?: Partial<R>) => R;
  /** The whole record that an object from outside describes. */
  readonly from: (value: unknown) => R;
}

export type RecordOf<Type> = Type extends RecordType<infer R> ? R : never;

/**
 * Defines a kind of record from its fields:
 *
 *   export const Tag = defineRecord({ id: field(text, ""), color: field(text) });
 *   export type Tag = RecordOf<typeof Tag>;
 *
 * A partial answer must not wipe what is known, so a stored record is changed by
 * `{ ...stored, ...Tag.read(body) }`, and only a new one gets the initial values.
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
    // A plain loop: a board has thousands of cards.
    for (const [name, readField] of readers) {
      const given = readField(value[name]);
      if (given !== undefined) known[name] = given;
    }
    return known as Partial<R>;
  };
  const make = (given?: Partial<R>): R => ({ ...initial, ...given });
  return { read, make, from: (value) => make(read(value)) };
}
