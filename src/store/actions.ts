export interface AnyAction {
  readonly type: string;
  readonly meta?: ActionMeta;
}

export interface ActionMeta {
  /** The action carries others as its payload. */
  readonly batch?: boolean;
  /** Subscribers learn of the change at once, not 100 ms later. */
  readonly isBatchDisabled?: boolean;
}

/** An action creator that knows its type, and the type of the actions it makes. */
export interface ActionCreator<Args extends unknown[], Action extends AnyAction> {
  (...args: Args): Action;
  readonly type: string;
}

export type AnyActionCreator = ((...args: never[]) => AnyAction) & { readonly type: string };

type Fields = object | undefined;
type Table = Readonly<Record<string, (...args: never[]) => Fields>>;

type WithPayload<F> = F extends undefined
  ? AnyAction
  : { readonly type: string; readonly payload: F; readonly meta?: ActionMeta };

type WithPayloads<T extends Table> = {
  readonly [Name in keyof T]: ActionCreator<Parameters<T[Name]>, WithPayload<ReturnType<T[Name]>>>;
};

type Flat<T extends Table> = {
  readonly [Name in keyof T]: ActionCreator<
    Parameters<T[Name]>,
    AnyAction & Readonly<ReturnType<T[Name]>>
  >;
};

/**
 * Makes a domain's action creators from what each puts into its payload. The type of an action is
 * the domain, a slash and the creator's name.
 */
export const defineActions = <T extends Table>(domain: string, table: T) =>
  createCreators(domain, table, (fields) =>
    fields === undefined ? {} : { payload: fields },
  ) as WithPayloads<T>;

/** The same for the domains whose actions carry their fields beside `type`. */
export const defineFlatActions = <T extends Table>(domain: string, table: T) =>
  createCreators(domain, table, (fields) => fields ?? {}) as Flat<T>;

function createCreators(domain: string, table: Table, place: (fields: Fields) => object) {
  const creators = Object.entries(table).map(([name, describe]) => {
    const type = `${domain}/${name}`;
    const create = (...args: never[]) => ({ type, ...place(describe(...args)) });
    return [name, Object.assign(create, { type })];
  });
  return Object.fromEntries(creators) as unknown;
}
