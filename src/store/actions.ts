export interface AnyAction {
  readonly type: string;
  readonly meta?: ActionMeta;
}

interface ActionMeta {
  /** The action carries others as its payload. */
  readonly batch?: boolean;
  /** Subscribers learn of the change at once, not 100 ms later. */
  readonly isBatchDisabled?: boolean;
}

/** An action creator that knows its type, and the type of the actions it makes. */
interface ActionCreator<Args extends unknown[], Action extends AnyAction> {
  (...args: Args): Action;
  readonly type: string;
}

export type AnyActionCreator = ((...args: never[]) => AnyAction) & { readonly type: string };

/** Whether an action is one of this creator's. */
export const is = <Creator extends AnyActionCreator>(
  creator: Creator,
  action: AnyAction,
): action is ReturnType<Creator> => action.type === creator.type;

type Fields = object | undefined;
type Table<Given = Fields> = Readonly<Record<string, (...args: never[]) => Given>>;
/** A few actions carry nothing but an id. */
type PayloadTable = Table<Fields | string>;

type WithPayload<F> = F extends undefined
  ? AnyAction
  : { readonly type: string; readonly payload: F; readonly meta?: ActionMeta };

type WithPayloads<T extends PayloadTable> = {
  readonly [Name in keyof T]: ActionCreator<Parameters<T[Name]>, WithPayload<ReturnType<T[Name]>>>;
};

type Flat<T extends Table> = {
  readonly [Name in keyof T]: ActionCreator<
    Parameters<T[Name]>,
    ReturnType<T[Name]> extends undefined ? AnyAction : AnyAction & Readonly<ReturnType<T[Name]>>
  >;
};

/**
 * Makes a domain's action creators from what each puts into its payload. The type of an action is
 * the domain, a slash and the creator's name.
 */
export const defineActions = <T extends PayloadTable>(domain: string, table: T) =>
  createCreators(`${domain}/`, table, (payload) =>
    payload === undefined ? {} : { payload },
  ) as WithPayloads<T>;

/**
 * The same for the domains whose actions carry their fields beside `type`. A few of these types have
 * no slash.
 */
export const defineFlatActions = <T extends Table>(domain: string, table: T, separator = "/") =>
  createCreators(domain + separator, table, (fields: Fields) => fields ?? {}) as Flat<T>;

/** The same creator, whose changes the subscribers learn of at once instead of 100 ms later. */
export function withoutDelay<Creator extends AnyActionCreator>(creator: Creator): Creator {
  const create = (...args: never[]) => ({ ...creator(...args), meta: { isBatchDisabled: true } });
  return Object.assign(create, { type: creator.type }) as unknown as Creator;
}

function createCreators<Given>(
  prefix: string,
  table: Table<Given>,
  place: (given: Given) => object,
) {
  const creators = Object.entries(table).map(([name, describe]) => {
    const type = prefix + name;
    const create = (...args: never[]) => ({ type, ...place(describe(...args)) });
    return [name, Object.assign(create, { type })];
  });
  return Object.fromEntries(creators) as unknown;
}
