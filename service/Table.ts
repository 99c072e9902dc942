/** Stores all entities of one type. Finds them by id or by field values. */
export class Table<Row extends { readonly id: string }> {
  private readonly rows = new Map<string, Row>();
  /** Rows by field and value. The index of a field is created when the field is first searched. */
  private readonly indexes = new Map<keyof Row, Map<unknown, Map<string, Row>>>();

  get(id: string): Row | undefined {
    return this.rows.get(id);
  }

  /** Finds rows by field values. Put the rarest value first: only the first one uses an index. */
  filter(fields: Partial<Row>): Row[] {
    const [first, ...others] = Object.entries(fields) as [keyof Row, unknown][];
    if (!first) return [...this.rows.values()];
    const [name, value] = first;
    const found = [...(this.getIndex(name).get(value)?.values() ?? [])];
    return found.filter((row) => others.every(([other, wanted]) => row[other] === wanted));
  }

  set(row: Row) {
    const before = this.rows.get(row.id);
    this.rows.set(row.id, row);
    for (const [name, index] of this.indexes) {
      if (before && before[name] !== row[name]) index.get(before[name])?.delete(row.id);
      addToIndex(index, row[name], row);
    }
  }

  delete(row: Row) {
    this.rows.delete(row.id);
    for (const [name, index] of this.indexes) index.get(row[name])?.delete(row.id);
  }

  private getIndex(name: keyof Row) {
    let index = this.indexes.get(name);
    if (!index) {
      index = new Map();
      for (const row of this.rows.values()) addToIndex(index, row[name], row);
      this.indexes.set(name, index);
    }
    return index;
  }
}

function addToIndex<Row extends { readonly id: string }>(
  index: Map<unknown, Map<string, Row>>,
  value: unknown,
  row: Row,
) {
  const rows = index.get(value);
  if (rows) rows.set(row.id, row);
  else index.set(value, new Map([[row.id, row]]));
}
