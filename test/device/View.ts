/** A native view, or a piece of text. */
export interface View {
  readonly name: string;
  readonly props: Readonly<Record<string, unknown>>;
  readonly children: View[];
  /** By which React knows the view. */
  readonly handle: object;
  readonly tag: number;
  /** Its presence tells the library of animations that this belongs to the phone. */
  readonly REANIMATED_MAGIC_KEY: true;
}

export const textOf = ({ name, props, children }: View): string =>
  name === "RCTRawText" ? String(props["text"]) : children.map(textOf).join("");

/** The views with all that they hold, what lies on top last. */
export const flatten = (views: readonly View[]): View[] =>
  views.flatMap((view) => [view, ...flatten(view.children)]);

/** That of the screen, and of nearly all views. */
export const frame = { x: 0, y: 0, width: 390, height: 844 };
