import { defineFlatActions } from "@/store/actions";
import {
  createHumanMessage,
  type HumanMessage,
  type HumanMessageKind,
} from "@/store/results/actionResult";

export const AlertAction = { close: "close", refreshPage: "refreshPage" } as const;
export type AlertAction = (typeof AlertAction)[keyof typeof AlertAction];

/** Name of the icon in the alert that appears when the service can't be reached. */
export const wifiOff = "wifiOff";

/** Content of an alert. An `ActionResult` can be used as well, because it has these fields. */
export interface AlertContent {
  readonly humanMessage: HumanMessage;
  readonly leftIcon?: string;
  readonly topic?: string;
}

/** Creates the content of an alert from a text. */
export const createAlertContent = (kind: HumanMessageKind, text: string): AlertContent => ({
  humanMessage: createHumanMessage({ kind, text }),
});

export const popUpAlertsActions = defineFlatActions("PopUpAlertsModel", {
  /** Shows an alert. It replaces an open alert with the same id. */
  onAddAlert: (
    actionResult: AlertContent,
    id?: string,
    isSelfDisposable: boolean = true,
    actions?: readonly AlertAction[],
  ) => ({ actionResult, id, isSelfDisposable, actions }),
  onRemoveAlert: (id: string) => ({ id }),
});
