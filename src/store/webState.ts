import { select } from "./effects";
import type { RootState } from "./rootState";

/**
 * State of the web client: the domains of this app, and those that only the web client has. Each
 * domain declares its part in the file of its reducer, as for `RootState`.
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface WebState extends RootState {}

/** Like `select`, for workflows that only run in the web client. */
export const selectFromWebState = select as unknown as <Args extends unknown[], Result>(
  selector: (state: WebState, ...args: Args) => Result,
  ...args: Args
) => ReturnType<typeof select<Args, Result>>;
