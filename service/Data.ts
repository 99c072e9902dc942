import { randomUUID } from "node:crypto";
import type { OperationType } from "@/client/entityEnums";
import type { Entities, Kind } from "./entities";
import { Table } from "./Table";

export interface Change<K extends Kind = Kind> {
  readonly kind: K;
  readonly operation: OperationType;
  readonly entity: Entities[K];
  /** As it was before; nothing for a new one. */
  readonly before?: Entities[K] | undefined;
  /** The fields that an update gave. */
  readonly fields: Partial<Entities[K]>;
}

/** Everything that the service knows. Each write is told to whoever listens. */
export class Data {
  /** Whose phone listens to the feed. */
  readonly online = new Set<string>();
  private tables: { [K in Kind]?: Table<Entities[K]> } = {};
  private passwords = new Map<string, string>();
  private invited = new Map<string, string>();
  private listener: (change: Change) => void = () => {};

  /** Who hears of every change; there is one: the feed. */
  onChange(listener: (change: Change) => void) {
    this.listener = listener;
  }

  /**
   * Makes all the changes of one piece of work, or none if it or the guard fails. They are told of at
   * its end: who may see the first can depend on the last.
   */
  together<Result>(
    work: (changes: readonly Change[]) => Result,
    guard: (change: Change) => void,
  ): Result {
    const { listener } = this;
    const changes: Change[] = [];
    this.listener = (change) => {
      changes.push(change);
      guard(change);
    };
    let result: Result;
    try {
      result = work(changes);
    } catch (error) {
      changes.reverse().forEach((change) => this.undo(change));
      throw error;
    } finally {
      this.listener = listener;
    }
    changes.forEach(listener);
    return result;
  }

  get<K extends Kind>(kind: K, id: string): Entities[K] | undefined {
    return this.table(kind).get(id);
  }

  find<K extends Kind>(kind: K, fields: Partial<Entities[K]>): Entities[K] | undefined {
    return this.filter(kind, fields)[0];
  }

  /** All entities of a kind that have the given values; the rarest of these should come first. */
  filter<K extends Kind>(kind: K, fields: Partial<Entities[K]> = {}): Entities[K][] {
    return this.table(kind).filter(fields);
  }

  insert<K extends Kind>(kind: K, entity: Entities[K]): Entities[K] {
    this.table(kind).set(entity);
    this.listener({ kind, operation: "INSERT", entity, fields: entity });
    return entity;
  }

  update<K extends Kind>(kind: K, id: string, fields: Partial<Entities[K]>): Entities[K] {
    const before = this.get(kind, id);
    if (!before) throw new Error(`There is no ${kind} ${id}`);
    const entity = { ...before, ...fields };
    this.table(kind).set(entity);
    this.listener({ kind, operation: "UPDATE", entity, before, fields });
    return entity;
  }

  /** Inserts an entity, or changes the one that is there under its id. */
  put<K extends Kind>(kind: K, entity: Entities[K]): Entities[K] {
    return this.get(kind, entity.id)
      ? this.update(kind, entity.id, entity)
      : this.insert(kind, entity);
  }

  remove(kind: Kind, id: string) {
    const entity = this.get(kind, id);
    if (!entity) return;
    this.table(kind).delete(entity);
    this.listener({ kind, operation: "DELETE", entity, before: entity, fields: {} });
  }

  setPassword(userId: string, password: string) {
    this.passwords.set(userId, password);
  }

  hasPassword(userId: string, password: string): boolean {
    return this.passwords.get(userId) === password;
  }

  /** For the link of an invitation: whoever has this may choose the person's first password. */
  createToken(userId: string): string {
    const token = randomUUID();
    this.invited.set(token, userId);
    return token;
  }

  findInvited(token: string): Entities["user"] | undefined {
    return this.get("user", this.invited.get(token) ?? "");
  }

  clear() {
    this.tables = {};
    this.passwords = new Map();
    this.invited = new Map();
  }

  private undo<K extends Kind>({ kind, entity, before }: Change<K>) {
    if (before) this.table(kind).set(before);
    else this.table(kind).delete(entity);
  }

  private table<K extends Kind>(kind: K): Table<Entities[K]> {
    const tables: { [Own in K]?: Table<Entities[Own]> } = this.tables;
    return (tables[kind] ??= new Table<Entities[K]>());
  }
}
