/** Returns a copy of the record with the changes, or the record itself if nothing differs. */
export function change<R extends object>(record: R, changes: Partial<R>): R {
  const names = Object.keys(changes) as (keyof R)[];
  return names.every((name) => Object.is(record[name], changes[name]))
    ? record
    : { ...record, ...changes };
}
