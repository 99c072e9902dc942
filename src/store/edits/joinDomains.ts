import { is, type AnyAction } from "@/store/actions";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import type { Reducer } from "@/store/createReducer";
import type { RootState } from "@/store/rootState";
import { editsActions } from "./actions";

// An edit is visible immediately, but reaches the service later. Meanwhile, responses and feed
// messages may contain older data. So a domain with pending edits has a second state without them.
// New data changes the second state, and the views show a copy of it with the edits. After its
// response, an edit becomes part of the second state, at the time when it was sent: older data
// can't overwrite it, but newer changes by other users can.

interface Edit {
  readonly id: string;
  readonly changes: readonly AnyAction[];
}

/** An action in the recent history of a domain, or a marker for the time when an edit was sent. */
type Step = AnyAction | { readonly sentId: string; readonly queued: ReadonlySet<AnyAction> };

/** State of a domain without its pending edits, and the recent history of this state. */
interface Beneath {
  readonly settled: unknown;
  /** State before the oldest pending edit was sent. The history leads from it to the current state. */
  readonly base: unknown;
  readonly steps: readonly Step[];
}

interface EditsState {
  /** Edits without a response, in the order in which the user made them. */
  readonly edits: readonly Edit[];
  /** States without the pending edits, by domain name. Only domains with pending edits have one. */
  readonly beneath: Readonly<Record<string, Beneath>>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly EditsModel: EditsState;
  }
}

type Domain = Exclude<keyof RootState, "EditsModel">;

/** Reducers by domain name, in the order in which they receive an action. */
export type DomainReducers = { readonly [Name in Domain]: Reducer<RootState[Name]> };

const noEdits: EditsState = { edits: [], beneath: {} };

/** Combines the reducers of all domains, and applies the pending edits again after each action. */
export function joinDomains(reducers: DomainReducers): Reducer<RootState> {
  const domains = Object.entries(reducers) as unknown as readonly [Domain, Reducer<unknown>][];
  return (state, action) => {
    const { edits: known, beneath } = state?.EditsModel ?? noEdits;
    const edits = changeEdits(known, action);
    const next: Record<string, unknown> = {};
    const nextBeneath: Record<string, Beneath> = {};
    for (const [domain, reduce] of domains) {
      const shown = state?.[domain];
      const ownEdits = edits.filter((edit) => concerns(edit, reduce));
      if (!beneath[domain] && ownEdits.length === 0) {
        next[domain] = reduce(shown, action);
        continue;
      }
      const before = beneath[domain] ?? { settled: shown, base: shown, steps: [] };
      const after = changeBeneath(before, known, action, reduce);
      next[domain] =
        edits === known && after.settled === before.settled
          ? shown
          : ownEdits.flatMap(({ changes }) => changes).reduce(reduce, after.settled);
      if (ownEdits.length > 0) nextBeneath[domain] = after;
    }
    next["EditsModel"] = edits.length > 0 ? { edits, beneath: nextBeneath } : noEdits;
    // Return the same object if nothing has changed, so that views don't re-render.
    const isSame = state && Object.keys(next).every((name) => next[name] === state[name as Domain]);
    return isSame ? state : (next as unknown as RootState);
  };
}

const concerns = ({ changes }: Edit, { handles }: Reducer<unknown>) =>
  changes.some(({ type }) => handles?.(type));

function changeEdits(edits: readonly Edit[], action: AnyAction): readonly Edit[] {
  if (is(editsActions.onShow, action)) {
    const { editId: id, changes } = action.payload;
    return [...edits.filter((edit) => edit.id !== id), { id, changes }];
  }
  if (is(editsActions.onEnd, action)) {
    return edits.filter(({ id }) => id !== action.payload.editId);
  }
  // Clear the edits together with the workspace's data. The outbox may still send them.
  const isForgotten = [appActions.onCleanModels.type, onSignOutSuccess.type].includes(action.type);
  return isForgotten && edits.length > 0 ? [] : edits;
}

function changeBeneath(
  beneath: Beneath,
  edits: readonly Edit[],
  action: AnyAction,
  reduce: Reducer<unknown>,
): Beneath {
  const { settled, base, steps } = beneath;
  if (is(editsActions.onSend, action)) {
    const sent = edits.find(({ id }) => id === action.payload.editId);
    if (!sent || !concerns(sent, reduce)) return beneath;
    const others = action.payload.isRepeated
      ? steps
      : steps.filter((step) => !isPlaceOf(step, sent));
    const { queued } = action.payload;
    return { ...settle(base, [...others, { sentId: sent.id, queued }], reduce), settled };
  }
  if (is(editsActions.onEnd, action)) {
    const ended = edits.find(({ id }) => id === action.payload.editId);
    const places = steps.filter((step) => ended && isPlaceOf(step, ended));
    const place = places.at(action.payload.hadArrived ? 0 : -1);
    if (!ended || !place) return beneath;
    const changes = action.payload.isReverted ? [] : ended.changes;
    return settle(
      base,
      steps.flatMap((step) => (step === place ? changes : places.includes(step) ? [] : step)),
      reduce,
    );
  }
  const told = reduce(settled, action);
  // Keep an action even if it changes nothing now. It may still overwrite an edit sent before it.
  const mayUndo = steps.length > 0 && reduce.handles?.(action.type);
  if (told === settled && !mayUndo) return beneath;
  if (steps.length === 0) return { settled: told, base: told, steps };
  const later = steps.findIndex((step) => "sentId" in step && step.queued.has(action));
  const place = later < 0 ? steps.length : later;
  return { settled: told, base, steps: [...steps.slice(0, place), action, ...steps.slice(place)] };
}

const isPlaceOf = (step: Step, { id }: Edit) => "sentId" in step && step.sentId === id;

/** Applies the steps, and makes those before the oldest pending edit part of the base state. */
function settle(base: unknown, steps: readonly Step[], reduce: Reducer<unknown>): Beneath {
  const take = (state: unknown, step: Step) => ("sentId" in step ? state : reduce(state, step));
  const first = steps.findIndex((step) => "sentId" in step);
  const kept = first < 0 ? [] : steps.slice(first);
  const nextBase = steps.slice(0, steps.length - kept.length).reduce(take, base);
  return { base: nextBase, steps: kept, settled: kept.reduce(take, nextBase) };
}
