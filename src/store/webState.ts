import { select } from "./effects";
import type { RootState } from "./rootState";

/**
 * The state of a web client: besides the phone's domains it has some of its own. Each of them adds
 * its line here, as the phone's do to `RootState`.
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface WebState extends RootState {}

/** `select`, for the workflows that only a web client runs. */
export const selectWeb = select as unknown as <Args extends unknown[], Result>(
  selector: (state: WebState, ...args: Args) => Result,
  ...args: Args
) => ReturnType<typeof select<Args, Result>>;
