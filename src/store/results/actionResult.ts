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

/** How an operation of the service ended. */
export interface ActionResult {
  readonly isOk: boolean;
  readonly code: string | null;
  readonly data: unknown;
  readonly humanMessage: HumanMessage | null;
}
