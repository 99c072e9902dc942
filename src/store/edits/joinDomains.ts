import { is, type AnyAction } from "@/store/actions";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import type { Reducer } from "@/store/createReducer";
import type { RootState } from "@/store/rootState";
import { editsActions } from "./actions";

// An edit shows at once and reaches the service later. Meanwhile the service still tells of older
// states: the echo of the edit before, an answer that was on its way. So its words go beneath the
// edits, which are laid over them again. Once an edit is answered, it takes its place among the news
// at the moment when it was sent: what others changed after that shows, what was before does not return.

interface Edit {
  readonly id: string;
  readonly changes: readonly AnyAction[];
}

/** What the store was told, or the place of an edit that is on its way. */
type Step = AnyAction | { readonly sentId: string; readonly queued: ReadonlySet<AnyAction> };

/** How a domain would look without the edits that it shows. */
interface Beneath {
  readonly settled: unknown;
  /** From where, and how it got there, since the oldest edit on its way was sent. */
  readonly base: unknown;
  readonly steps: readonly Step[];
}

interface EditsState {
  /** Those without an answer, in the order in which they were made. */
  readonly edits: readonly Edit[];
  /** By domain; only of those that show edits. */
  readonly beneath: Readonly<Record<string, Beneath>>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly EditsModel: EditsState;
  }
}

type Domain = Exclude<keyof RootState, "EditsModel">;

/** The reducer of each domain, in the order in which they see an action. */
export type DomainReducers = { readonly [Name in Domain]: Reducer<RootState[Name]> };

const noEdits: EditsState = { edits: [], beneath: {} };

/** Makes one reducer of those of all domains. */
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
    // Nobody has to be told of an action that changes nothing.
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
  // They belong to the workspace or person before. Their calls to the service go on.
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
    const changes = action.payload.isTakenBack ? [] : ended.changes;
    return settle(
      base,
      steps.flatMap((step) => (step === place ? changes : places.includes(step) ? [] : step)),
      reduce,
    );
  }
  const told = reduce(settled, action);
  // News that were known already can still undo an edit that was sent before them.
  const mayUndo = steps.length > 0 && reduce.handles?.(action.type);
  if (told === settled && !mayUndo) return beneath;
  if (steps.length === 0) return { settled: told, base: told, steps };
  const later = steps.findIndex((step) => "sentId" in step && step.queued.has(action));
  const place = later < 0 ? steps.length : later;
  return { settled: told, base, steps: [...steps.slice(0, place), action, ...steps.slice(place)] };
}

const isPlaceOf = (step: Step, { id }: Edit) => "sentId" in step && step.sentId === id;

/** Takes the steps, and forgets those that no edit on its way can come before. */
function settle(base: unknown, steps: readonly Step[], reduce: Reducer<unknown>): Beneath {
  const take = (state: unknown, step: Step) => ("sentId" in step ? state : reduce(state, step));
  const first = steps.findIndex((step) => "sentId" in step);
  const kept = first < 0 ? [] : steps.slice(first);
  const nextBase = steps.slice(0, steps.length - kept.length).reduce(take, base);
  return { base: nextBase, steps: kept, settled: kept.reduce(take, nextBase) };
}
