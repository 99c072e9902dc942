export interface AnyAction {
  readonly type: string;
  readonly meta?: ActionMeta;
}

interface ActionMeta {
  /** Whether the payload is a list of actions, made by `batchActions`. */
  readonly batch?: boolean;
  /** Whether the store notifies views immediately, not after 100 ms. */
  readonly isBatchDisabled?: boolean;
}

/** An action creator that exposes the type of its actions. */
interface ActionCreator<Args extends unknown[], Action extends AnyAction> {
  (...args: Args): Action;
  readonly type: string;
}

export type AnyActionCreator = ((...args: never[]) => AnyAction) & { readonly type: string };

export const isActionOf = <Creator extends AnyActionCreator>(
  creator: Creator,
  action: AnyAction,
): action is ReturnType<Creator> => action.type === creator.type;

type ActionFields = object | undefined;
type FieldCreators<Given = ActionFields> = Readonly<Record<string, (...args: never[]) => Given>>;
/** The payload of a few actions is an id instead of an object. */
type PayloadCreators = FieldCreators<ActionFields | string>;

type PayloadAction<F> = F extends undefined
  ? AnyAction
  : { readonly type: string; readonly payload: F; readonly meta?: ActionMeta };

type PayloadActionCreators<T extends PayloadCreators> = {
  readonly [Name in keyof T]: ActionCreator<
    Parameters<T[Name]>,
    PayloadAction<ReturnType<T[Name]>>
  >;
};

type FlatActionCreators<T extends FieldCreators> = {
  readonly [Name in keyof T]: ActionCreator<
    Parameters<T[Name]>,
    ReturnType<T[Name]> extends undefined ? AnyAction : AnyAction & Readonly<ReturnType<T[Name]>>
  >;
};

/** Creates action creators for `domain/creatorName` from functions that return the payload. */
export const defineActions = <T extends PayloadCreators>(domain: string, table: T) =>
  createActionCreators(`${domain}/`, table, (payload) =>
    payload === undefined ? {} : { payload },
  ) as PayloadActionCreators<T>;

/**
 * Like `defineActions`, but the actions have their fields next to `type`, not in a payload. Pass a
 * `separator` for the few domains whose action types contain no slash.
 */
export const defineFlatActions = <T extends FieldCreators>(
  domain: string,
  table: T,
  separator = "/",
) =>
  createActionCreators(
    domain + separator,
    table,
    (fields: ActionFields) => fields ?? {},
  ) as FlatActionCreators<T>;

/** Returns an action creator whose actions notify views immediately, not after 100 ms. */
export function withImmediateViewUpdate<Creator extends AnyActionCreator>(
  creator: Creator,
): Creator {
  const create = (...args: never[]) => ({ ...creator(...args), meta: { isBatchDisabled: true } });
  return Object.assign(create, { type: creator.type }) as unknown as Creator;
}

function createActionCreators<Given>(
  prefix: string,
  table: FieldCreators<Given>,
  place: (given: Given) => object,
) {
  const creators = Object.entries(table).map(([name, getFields]) => {
    const type = prefix + name;
    const create = (...args: never[]) => ({ type, ...place(getFields(...args)) });
    return [name, Object.assign(create, { type })];
  });
  return Object.fromEntries(creators) as unknown;
}
