export const HumanMessageKind = {
  notSet: "notSet",
  success: "success",
  information: "information",
  warning: "warning",
  error: "error",
} as const;
export type HumanMessageKind = (typeof HumanMessageKind)[keyof typeof HumanMessageKind];

/** What a person is told. */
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

/** How an operation of the service ended. */
export interface ActionResult<Data = unknown> {
  readonly isOk: boolean;
  /** Names what happened; compared whole. */
  readonly code: string;
  /** What the operation produced, null for nothing. */
  readonly data: Data;
  readonly humanMessage: HumanMessage;
}
