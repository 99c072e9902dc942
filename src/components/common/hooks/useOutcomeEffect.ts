import type { RootState } from "@/store/rootState";
import { useSelectorEvenIfHidden } from "@/store/views";
import { useChangeEffect } from "./useChangeEffect";

/**
 * Calls `onOutcome` each time an operation ends while the view is mounted. Each new outcome object
 * counts as an end, because views update late and may miss that there was no outcome in between.
 */
export function useOutcomeEffect<Outcome>(
  selectOutcome: (state: RootState) => Outcome | null,
  onOutcome: (outcome: Outcome) => void,
): void {
  // Handle the outcome even while this view is covered, so that the user is notified immediately.
  const outcome = useSelectorEvenIfHidden(selectOutcome);
  useChangeEffect(outcome, () => {
    if (outcome) onOutcome(outcome);
  });
}
