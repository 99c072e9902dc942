import type { OperationType } from "../src/client/entityEnums";
import type { Entities, Kind } from "./entities";

export interface Change<K extends Kind = Kind> {
  readonly kind: K;
  readonly operation: OperationType;
  readonly entity: Entities[K];
  /** The fields that an update gave. */
  readonly fields: Partial<Entities[K]>;
}

/** Everything that the service knows. Each write is told to whoever listens. */
export class Data {
  private tables = new Map<Kind, Map<string, Entities[Kind]>>();
  private passwords = new Map<string, string>();
  private listener: (change: Change) => void = () => {};

  /** Who hears of every change; there is one: the feed. */
  onChange(listener: (change: Change) => void) {
    this.listener = listener;
  }

  get<K extends Kind>(kind: K, id: string): Entities[K] | undefined {
    return this.table(kind).get(id);
  }

  find<K extends Kind>(kind: K, fields: Partial<Entities[K]>): Entities[K] | undefined {
    return this.filter(kind, fields)[0];
  }

  /** All entities of a kind that have the given values, in the order in which they were made. */
  filter<K extends Kind>(kind: K, fields: Partial<Entities[K]> = {}): Entities[K][] {
    const wanted = Object.entries(fields);
    return [...this.table(kind).values()].filter((entity) =>
      wanted.every(([name, value]) => entity[name as keyof Entities[K]] === value),
    );
  }

  insert<K extends Kind>(kind: K, entity: Entities[K]): Entities[K] {
    this.table(kind).set(entity.id, entity);
    this.listener({ kind, operation: "INSERT", entity, fields: entity });
    return entity;
  }

  update<K extends Kind>(kind: K, id: string, fields: Partial<Entities[K]>): Entities[K] {
    const known = this.get(kind, id);
    if (!known) throw new Error(`There is no ${kind} ${id}`);
    const entity = { ...known, ...fields };
    this.table(kind).set(id, entity);
    this.listener({ kind, operation: "UPDATE", entity, fields });
    return entity;
  }

  remove(kind: Kind, id: string) {
    const entity = this.get(kind, id);
    if (!entity) return;
    this.table(kind).delete(id);
    this.listener({ kind, operation: "DELETE", entity, fields: {} });
  }

  setPassword(userId: string, password: string) {
    this.passwords.set(userId, password);
  }

  hasPassword(userId: string, password: string): boolean {
    return this.passwords.get(userId) === password;
  }

  clear() {
    this.tables = new Map();
    this.passwords = new Map();
  }

  private table<K extends Kind>(kind: K): Map<string, Entities[K]> {
    const table = this.tables.get(kind) ?? new Map<string, Entities[Kind]>();
    this.tables.set(kind, table);
    return table as Map<string, Entities[K]>;
  }
}
