import { isActionOf, type AnyAction } from "@/store/actions";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import type { Reducer } from "@/store/createReducer";
import type { RootState } from "@/store/rootState";
import { editsActions } from "./actions";

// An edit is visible immediately, but reaches the service later. Meanwhile, responses and feed
// messages may contain older data. So a domain with pending edits has a second state without them.
// New data changes the second state, and the views show a copy of it with the edits. After the
// response to an edit, the second state contains the edit as well, as if it had been made when it
// was sent. So older data can't overwrite the edit, but newer changes by other users can.

interface Edit {
  readonly id: string;
  readonly changes: readonly AnyAction[];
}

/** An action in the recent history of a domain, or a marker for the time when an edit was sent. */
type HistoryEntry =
  AnyAction | { readonly sentEditId: string; readonly bufferedMessages: ReadonlySet<AnyAction> };

/** State of a domain without its pending edits, and the recent history of this state. */
interface StateWithoutEdits {
  readonly current: unknown;
  /** State before the oldest pending edit was sent. The history leads from it to `current`. */
  readonly base: unknown;
  readonly history: readonly HistoryEntry[];
}

interface EditsState {
  /** Pending edits. The edit that the user has changed last is at the end. */
  readonly edits: readonly Edit[];
  /** States without the pending edits, by domain name. Only domains with pending edits have one. */
  readonly statesWithoutEdits: Readonly<Record<string, StateWithoutEdits>>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly EditsModel: EditsState;
  }
}

type Domain = Exclude<keyof RootState, "EditsModel">;

/** Reducers by domain name, in the order in which they receive an action. */
export type DomainReducers = { readonly [Name in Domain]: Reducer<RootState[Name]> };

const initialEditsState: EditsState = { edits: [], statesWithoutEdits: {} };

/** Combines the reducers of all domains, and applies the pending edits again after each action. */
export function combineDomainReducers(reducers: DomainReducers): Reducer<RootState> {
  const domains = Object.entries(reducers) as unknown as readonly [Domain, Reducer<unknown>][];
  return (state, action) => {
    const { edits: known, statesWithoutEdits } = state?.EditsModel ?? initialEditsState;
    const edits = updateEdits(known, action);
    const next: Record<string, unknown> = {};
    const nextStatesWithoutEdits: Record<string, StateWithoutEdits> = {};
    for (const [domain, reduce] of domains) {
      const shown = state?.[domain];
      const ownEdits = edits.filter((edit) => doesEditChangeDomain(edit, reduce));
      if (!statesWithoutEdits[domain] && ownEdits.length === 0) {
        next[domain] = reduce(shown, action);
        continue;
      }
      const before = statesWithoutEdits[domain] ?? { current: shown, base: shown, history: [] };
      const after = updateStateWithoutEdits(before, known, action, reduce);
      next[domain] =
        edits === known && after.current === before.current
          ? shown
          : ownEdits.flatMap(({ changes }) => changes).reduce(reduce, after.current);
      if (ownEdits.length > 0) nextStatesWithoutEdits[domain] = after;
    }
    const nextEditsState: EditsState =
      edits.length > 0 ? { edits, statesWithoutEdits: nextStatesWithoutEdits } : initialEditsState;
    next["EditsModel"] = nextEditsState;
    // Return the same object if nothing has changed, so that views don't re-render.
    const isSame = state && Object.keys(next).every((name) => next[name] === state[name as Domain]);
    return isSame ? state : (next as unknown as RootState);
  };
}

const doesEditChangeDomain = ({ changes }: Edit, { handles }: Reducer<unknown>) =>
  changes.some(({ type }) => handles?.(type));

function updateEdits(edits: readonly Edit[], action: AnyAction): readonly Edit[] {
  if (isActionOf(editsActions.onShow, action)) {
    const { editId: id, changes } = action.payload;
    return [...edits.filter((edit) => edit.id !== id), { id, changes }];
  }
  if (isActionOf(editsActions.onEnd, action)) {
    return edits.filter(({ id }) => id !== action.payload.editId);
  }
  // Clear the edits together with the workspace's data. The outbox may still send them.
  const areCleared = [appActions.onCleanModels.type, onSignOutSuccess.type].includes(action.type);
  return areCleared && edits.length > 0 ? [] : edits;
}

function updateStateWithoutEdits(
  stateWithoutEdits: StateWithoutEdits,
  edits: readonly Edit[],
  action: AnyAction,
  reduce: Reducer<unknown>,
): StateWithoutEdits {
  const { current, base, history } = stateWithoutEdits;
  if (isActionOf(editsActions.onSend, action)) {
    const sent = edits.find(({ id }) => id === action.payload.editId);
    if (!sent || !doesEditChangeDomain(sent, reduce)) return stateWithoutEdits;
    const others = action.payload.isRepeated
      ? history
      : history.filter((step) => !isMarkerOfEdit(step, sent));
    const { bufferedMessages } = action.payload;
    return {
      ...applyHistory(base, [...others, { sentEditId: sent.id, bufferedMessages }], reduce),
      current,
    };
  }
  if (isActionOf(editsActions.onEnd, action)) {
    const ended = edits.find(({ id }) => id === action.payload.editId);
    const markers = history.filter((step) => ended && isMarkerOfEdit(step, ended));
    const marker = markers.at(action.payload.hadArrived ? 0 : -1);
    if (!ended || !marker) return stateWithoutEdits;
    const changes = action.payload.isReverted ? [] : ended.changes;
    return applyHistory(
      base,
      history.flatMap((step) => (step === marker ? changes : markers.includes(step) ? [] : step)),
      reduce,
    );
  }
  const updated = reduce(current, action);
  // Keep an action even if it changes nothing now: it may overwrite an edit that was sent earlier.
  const mayOverwriteEdit = history.length > 0 && reduce.handles?.(action.type);
  if (updated === current && !mayOverwriteEdit) return stateWithoutEdits;
  if (history.length === 0) return { current: updated, base: updated, history };
  const laterIndex = history.findIndex(
    (step) => "sentEditId" in step && step.bufferedMessages.has(action),
  );
  const index = laterIndex < 0 ? history.length : laterIndex;
  return {
    current: updated,
    base,
    history: [...history.slice(0, index), action, ...history.slice(index)],
  };
}

const isMarkerOfEdit = (step: HistoryEntry, { id }: Edit) =>
  "sentEditId" in step && step.sentEditId === id;

/** Applies the steps. Steps before the oldest pending edit become part of the base state. */
function applyHistory(
  base: unknown,
  steps: readonly HistoryEntry[],
  reduce: Reducer<unknown>,
): StateWithoutEdits {
  const applyStep = (state: unknown, step: HistoryEntry) =>
    "sentEditId" in step ? state : reduce(state, step);
  const first = steps.findIndex((step) => "sentEditId" in step);
  const kept = first < 0 ? [] : steps.slice(first);
  const nextBase = steps.slice(0, steps.length - kept.length).reduce(applyStep, base);
  return { base: nextBase, history: kept, current: kept.reduce(applyStep, nextBase) };
}
