import { useOutcome } from "@/components/common/hooks/useOutcome";
import { popUpAlertsActions } from "@/store/alerts/actions";
import type { ActionResult } from "@/store/results/actionResult";
import type { RootState } from "@/store/rootState";
import { useDispatch } from "@/store/views";

/** Tells when a person could not get in by a provider's account. */
export function useFailureAlert(selectResult: (state: RootState) => ActionResult | null): void {
  const dispatch = useDispatch();
  useOutcome(selectResult, ({ isOk, humanMessage }) => {
    // There is no text where the person closed the provider's window.
    if (!isOk && humanMessage.text) dispatch(popUpAlertsActions.onAddAlert({ humanMessage }));
  });
}
