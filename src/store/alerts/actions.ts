import { defineFlatActions } from "@/store/actions";
import {
  createHumanMessage,
  type HumanMessage,
  type HumanMessageKind,
} from "@/store/results/actionResult";

export const AlertAction = { close: "close", refreshPage: "refreshPage" } as const;
export type AlertAction = (typeof AlertAction)[keyof typeof AlertAction];

/** Name of the icon on the alert that the service can't be reached. */
export const wifiOff = "wifiOff";

/** Content of an alert. An `ActionResult` can be used as well, because it has these fields. */
export interface AlertSource {
  readonly humanMessage: HumanMessage;
  readonly leftIcon?: string;
  readonly topic?: string;
}

/** Creates the content of an alert from a text. */
export const createAlertSource = (kind: HumanMessageKind, text: string): AlertSource => ({
  humanMessage: createHumanMessage({ kind, text }),
});

export const popUpAlertsActions = defineFlatActions("PopUpAlertsModel", {
  /** Shows an alert. It replaces an open alert with the same id. */
  onAddAlert: (
    actionResult: AlertSource,
    id?: string,
    isSelfDisposable: boolean = true,
    actions?: readonly AlertAction[],
  ) => ({ actionResult, id, isSelfDisposable, actions }),
  onRemoveAlert: (id: string) => ({ id }),
});
