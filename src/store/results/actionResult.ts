export const HumanMessageKind = {
  notSet: "notSet",
  success: "success",
  information: "information",
  warning: "warning",
  error: "error",
} as const;
export type HumanMessageKind = (typeof HumanMessageKind)[keyof typeof HumanMessageKind];

/** Message that an alert shows to the user. */
export interface HumanMessage {
  readonly text: string;
  readonly kind: HumanMessageKind;
  readonly links: readonly unknown[];
  readonly submessages: Readonly<Record<string, unknown>>;
}

export const createHumanMessage = (fields: Partial<HumanMessage> = {}): HumanMessage => ({
  text: "[human readable text not set]",
  kind: HumanMessageKind.notSet,
  links: [],
  submessages: {},
  ...fields,
});

/** Result of a service operation. */
export interface ActionResult<Data = unknown> {
  readonly isOk: boolean;
  /** Identifies the result. Compare the whole code, because some codes end with another code. */
  readonly code: string;
  /** Data that the operation returned, or null. */
  readonly data: Data;
  readonly humanMessage: HumanMessage;
}
