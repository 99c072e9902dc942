import type { AnyAction } from "@/store/actions";

interface News {
  readonly action: AnyAction;
  /** When the phone learned of it, by a clock that nobody sets; not yet, while an edit is on its way. */
  time?: number;
  /** It still waits to reach the store, and so needs no repetition. */
  isQueued?: boolean;
}

/** Longer than any question waits for its answer. */
const MEMORY = 60_000;

/** In the order in which the service has seen them, as far as the phone can know. */
let news: News[] = [];
let nextTidying = 0;
let gaps = 0;

/**
 * Remembers a change for the answers that are still on their way: those to older questions do not
 * know of it, and would bring the former state back for good.
 */
export const rememberNews = (action: AnyAction) => add({ action, time: performance.now() });

/** The same for one that reaches the store later. To be called back then. */
export function queueNews(action: AnyAction): () => void {
  const queued: News = { action, time: performance.now(), isQueued: true };
  add(queued);
  return () => {
    queued.isQueued = false;
  };
}

/** What still waits to reach the store. */
export const queuedNews = (): ReadonlySet<AnyAction> =>
  new Set(news.flatMap(({ action, isQueued }) => (isQueued ? action : [])));

/** The same for an edit that is to be sent. To be called back once the service has accepted it. */
export function keepPlaceInNews(action: AnyAction): () => void {
  const edit: News = { action };
  add(edit);
  return () => {
    edit.time = performance.now();
    // The next edit goes out only now: what is known by this time is older.
    const isWaiting = ({ time }: News) => time === undefined;
    news = [...news.filter((one) => !isWaiting(one)), ...news.filter(isWaiting)];
  };
}

function add(one: News) {
  const now = performance.now();
  // Not for each of them: thousands may come at once.
  if (now >= nextTidying) {
    news = news.filter(({ time = now }) => now - time < MEMORY);
    nextTidying = now + 1000;
  }
  news.push(one);
}

/** With the first of them comes all that followed it: else an edit would undo what is newer. */
export function newsSince(question: number): readonly AnyAction[] {
  const first = news.findIndex(({ time = 0 }) => time >= question);
  if (first < 0) return [];
  return news
    .slice(first)
    .filter(({ time, isQueued }) => time !== undefined && !isQueued)
    .map(({ action }) => ({ ...action })); // said again, it comes after the edits since
}

/**
 * The feed is back. What changed while it was lost, only answers to new questions know: nothing that was
 * told before may be laid over them.
 */
export function startAfterGap() {
  gaps += 1;
  news = news.filter(({ time }) => time === undefined);
}

/** If this changes after a question, its answer is too old. */
export const countGaps = () => gaps;

/** They are for the person and workspace of their time. */
export const forgetNews = () => {
  news = [];
};
