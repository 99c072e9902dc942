import type { ReactElement } from "react";

export interface GalleryEntry {
  /** Below `src/components/common/`, or else below `src/components/`. */
  readonly file: string;
  /** An example of each state, by a name for the state. */
  readonly states: Readonly<Record<string, ReactElement>>;
  /** The colour behind the component on its screens, where it needs one to be seen. */
  readonly background?: string;
}
