import type { ReactElement } from "react";

export interface ComponentExamples {
  /** Path without extension, within `src/components/common/` or `src/components/`. */
  readonly file: string;
  /** Examples by the name of the state that they show. */
  readonly states: Readonly<Record<string, ReactElement>>;
  /** Background colour, for components that are hard to see without one. */
  readonly background?: string;
}
