import { useOutcomeEffect } from "@/components/common/hooks/useOutcomeEffect";
import { popUpAlertsActions } from "@/store/alerts/actions";
import type { ActionResult } from "@/store/results/actionResult";
import type { RootState } from "@/store/rootState";
import { useDispatch } from "@/store/views";

/** Shows an alert when signing in with an Apple or Google account fails. */
export function useFailureAlert(selectResult: (state: RootState) => ActionResult | null): void {
  const dispatch = useDispatch();
  useOutcomeEffect(selectResult, ({ isOk, humanMessage }) => {
    // The text is empty if the user has closed the provider's window.
    if (!isOk && humanMessage.text) dispatch(popUpAlertsActions.onAddAlert({ humanMessage }));
  });
}
