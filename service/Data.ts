import { randomUUID } from "node:crypto";
import type { OperationType } from "@/client/entityEnums";
import type { Entities, EntityKind } from "./entities";
import { Table } from "./Table";

export interface Change<K extends EntityKind = EntityKind> {
  readonly kind: K;
  readonly operation: OperationType;
  readonly entity: Entities[K];
  /** The entity before the change. Undefined for a new entity. */
  readonly before?: Entities[K] | undefined;
  /** Fields that the change sets: all for a new entity, none for a deletion. */
  readonly fields: Partial<Entities[K]>;
}

/** The service's database, in memory. */
export class Data {
  /** Ids of the users who are connected to the feed. */
  readonly onlineUserIds = new Set<string>();
  private tables: { [K in EntityKind]?: Table<Entities[K]> } = {};
  private passwords = new Map<string, string>();
  private userIdByInvitationToken = new Map<string, string>();
  private listener: (change: Change) => void = () => {};

  /** Sets the function that is called after each change. It replaces the previous function. */
  onChange(listener: (change: Change) => void) {
    this.listener = listener;
  }

  /**
   * Runs `work` as a transaction: if `work` or `guard` throws, all changes are undone. The feed
   * sends them only at the end, because a later change can decide who may see an earlier one.
   */
  runTransaction<Result>(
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

  get<K extends EntityKind>(kind: K, id: string): Entities[K] | undefined {
    return this.table(kind).get(id);
  }

  find<K extends EntityKind>(kind: K, fields: Partial<Entities[K]>): Entities[K] | undefined {
    return this.filter(kind, fields)[0];
  }

  /**
   * Returns all entities with these field values. Put the field with the fewest matches first,
   * because only the first field is looked up in an index.
   */
  filter<K extends EntityKind>(kind: K, fields: Partial<Entities[K]> = {}): Entities[K][] {
    return this.table(kind).filter(fields);
  }

  insert<K extends EntityKind>(kind: K, entity: Entities[K]): Entities[K] {
    this.table(kind).set(entity);
    this.listener({ kind, operation: "INSERT", entity, fields: entity });
    return entity;
  }

  update<K extends EntityKind>(kind: K, id: string, fields: Partial<Entities[K]>): Entities[K] {
    const before = this.get(kind, id);
    if (!before) throw new Error(`There is no ${kind} ${id}`);
    const entity = { ...before, ...fields };
    this.table(kind).set(entity);
    this.listener({ kind, operation: "UPDATE", entity, before, fields });
    return entity;
  }

  /** Inserts an entity, or updates the stored entity with the same id. */
  put<K extends EntityKind>(kind: K, entity: Entities[K]): Entities[K] {
    return this.get(kind, entity.id)
      ? this.update(kind, entity.id, entity)
      : this.insert(kind, entity);
  }

  remove(kind: EntityKind, id: string) {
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

  /** Creates the token for an invitation link, which lets the invited user choose a password. */
  createInvitationToken(userId: string): string {
    const token = randomUUID();
    this.userIdByInvitationToken.set(token, userId);
    return token;
  }

  findUserByInvitationToken(token: string): Entities["user"] | undefined {
    return this.get("user", this.userIdByInvitationToken.get(token) ?? "");
  }

  clear() {
    this.tables = {};
    this.passwords = new Map();
    this.userIdByInvitationToken = new Map();
  }

  private undo<K extends EntityKind>({ kind, entity, before }: Change<K>) {
    if (before) this.table(kind).set(before);
    else this.table(kind).delete(entity);
  }

  private table<K extends EntityKind>(kind: K): Table<Entities[K]> {
    const tables: { [Own in K]?: Table<Entities[Own]> } = this.tables;
    return (tables[kind] ??= new Table<Entities[K]>());
  }
}
