import { defineFlatActions } from "@/store/actions";
import {
  createHumanMessage,
  type HumanMessage,
  type HumanMessageKind,
} from "@/store/results/actionResult";

export const AlertAction = { close: "close", refreshPage: "refreshPage" } as const;
export type AlertAction = (typeof AlertAction)[keyof typeof AlertAction];

/** An icon before the text of the alert that the service can't be reached. */
export const wifiOff = "wifiOff";

/** What an alert is made of: the result of an operation, or any other message. */
export interface AlertSource {
  readonly humanMessage: HumanMessage;
  readonly leftIcon?: string;
  readonly topic?: string;
}

/** What tells the person something that is no operation's result. */
export const alertOf = (kind: HumanMessageKind, text: string): AlertSource => ({
  humanMessage: createHumanMessage({ kind, text }),
});

export const popUpAlertsActions = defineFlatActions("PopUpAlertsModel", {
  /** An alert with an id takes the place of an earlier one; without, it gets an id of its own. */
  onAddAlert: (
    actionResult: AlertSource,
    id?: string,
    isSelfDisposable: boolean = true,
    actions?: readonly AlertAction[],
  ) => ({ actionResult, id, isSelfDisposable, actions }),
  onRemoveAlert: (id: string) => ({ id }),
});
