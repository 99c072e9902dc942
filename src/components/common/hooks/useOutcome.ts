import type { RootState } from "@/store/rootState";
import { useWakefulSelector } from "@/store/views";
import { useChange } from "./useChange";

/**
 * Calls back whenever an operation ends while the view is open; one that has ended before is old
 * news. A new outcome may take the place of the last without a gap, as views learn of changes late.
 */
export function useOutcome<Outcome>(
  selectOutcome: (state: RootState) => Outcome | null,
  onOutcome: (outcome: Outcome) => void,
): void {
  // Also beneath another screen: nobody wants to hear of it when they come back.
  const outcome = useWakefulSelector(selectOutcome);
  useChange(outcome, () => {
    if (outcome) onOutcome(outcome);
  });
}
