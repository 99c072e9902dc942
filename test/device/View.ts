/** A native view or a text node. */
export interface View {
  readonly name: string;
  readonly props: Readonly<Record<string, unknown>>;
  readonly children: View[];
  /** React's reference to the view, used to send events to it. */
  readonly handle: object;
  readonly tag: number;
  /** The animation library accepts only objects with this key as native views. */
  readonly REANIMATED_MAGIC_KEY: true;
}

export const getText = ({ name, props, children }: View): string =>
  name === "RCTRawText" ? String(props["text"]) : children.map(getText).join("");

/** Returns the views and all views inside them, the frontmost last. */
export const flattenViews = (views: readonly View[]): View[] =>
  views.flatMap((view) => [view, ...flattenViews(view.children)]);

/** Position and size of the screen in points. Most simulated views have the same size. */
export const screenFrame = { x: 0, y: 0, width: 390, height: 844 };
