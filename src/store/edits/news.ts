import type { AnyAction } from "@/store/actions";

interface News {
  readonly time: number;
  readonly action: AnyAction;
}

/** Longer than any question waits for its answer. */
const MEMORY = 60_000;

let news: readonly News[] = [];

/**
 * Remembers a change for the answers that are still on their way: those to older questions do not
 * know of it, and would bring the former state back for good.
 */
export function rememberNews(action: AnyAction) {
  const time = Date.now();
  news = [...news.filter((one) => time - one.time < MEMORY), { time, action }];
}

export const newsSince = (time: number): readonly AnyAction[] =>
  news.filter((one) => one.time >= time).map(({ action }) => action);

/** They are for the person and workspace of their time. */
export const forgetNews = () => {
  news = [];
};
