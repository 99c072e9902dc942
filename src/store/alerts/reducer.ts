import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { createReducer } from "@/store/createReducer";
import { generateUuid } from "@/store/ids";
import type { HumanMessageKind } from "@/store/results/actionResult";
import { AlertAction, popUpAlertsActions } from "./actions";

export interface Alert {
  readonly id: string;
  readonly text: string;
  readonly kind: HumanMessageKind;
  readonly links: readonly unknown[];
  /** Whether the alert closes by itself. */
  readonly isSelfDisposable: boolean;
  readonly actions: readonly AlertAction[];
  readonly leftIcon: string | null;
}

type PopUpAlertsState = Table<string, Alert>;

declare module "@/store/rootState" {
  interface RootState {
    readonly PopUpAlertsModel: PopUpAlertsState;
  }
}

const initialState: PopUpAlertsState = Table();

export const popUpAlertsReducer = createReducer(initialState, (on) => {
  on(popUpAlertsActions.onAddAlert, (state, action) => {
    const { humanMessage, leftIcon = null } = action.actionResult;
    const id = action.id || generateUuid("alert");
    return state.set(id, {
      id,
      text: humanMessage.text,
      kind: humanMessage.kind,
      links: humanMessage.links,
      isSelfDisposable: action.isSelfDisposable,
      actions: action.actions ?? [AlertAction.close],
      leftIcon,
    });
  });
  on(popUpAlertsActions.onRemoveAlert, (state, { id }) => state.delete(id));

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});
