import { createContext, useContext, useId, useLayoutEffect, useRef, type ReactNode } from "react";
import "@/platform/currentTouch"; // runs as soon as this file is loaded, to notice all touches
import { ignoreCurrentTouch } from "@/platform/currentTouch";
import { blurFocusedField } from "@/platform/keyboard";
import { ignoreSecondPress } from "@/platform/secondPress";

/** Content and callbacks of a layer, which is a view above the app, such as a modal or a menu. */
export interface LayerContent {
  readonly children: ReactNode;
  readonly backdropColor: string;
  readonly backdropOpacity: number;
  /** Duration of the fade-in and of the fade-out, in milliseconds. */
  readonly fadeDuration: number;
  readonly onBackdropPress?: (() => void) | undefined;
  /** Called for Android's Back button, and for the Escape key in a browser. */
  readonly onBackRequest?: (() => void) | undefined;
  /** Called when the layer has faded out. */
  readonly onHidden?: (() => void) | undefined;
}

export interface OpenLayer extends LayerContent {
  readonly id: string;
}

export interface LayerController {
  /** Opens a layer above all others, or updates the open layer with the same ID. */
  readonly show: (layer: OpenLayer) => void;
  readonly close: (id: string) => void;
}

export const LayerControllerContext = createContext<LayerController | null>(null);

/**
 * Shows its children over the whole app, wherever this component is used. The children are mounted
 * only while the layer is open, and don't change while it fades out. `OverlayHost` renders them, so
 * they can't use React contexts that are provided below `OverlayHost`.
 */
export function Layer({
  isVisible,
  onHidden,
  ...content
}: LayerContent & { readonly isVisible: boolean }) {
  // The layer gets no new props while it fades out, so it calls `onHidden` through a ref.
  const latestOnHidden = useRef(onHidden);
  useLayoutEffect(() => {
    latestOnHidden.current = onHidden;
  });
  return isVisible && <LayerOpener {...content} onHidden={() => latestOnHidden.current?.()} />;
}

/** Opens a layer on mount, and closes it on unmount. Each opening resets the content's state. */
function LayerOpener(content: LayerContent) {
  const layers = useContext(LayerControllerContext);
  if (!layers) throw new Error("There is no OverlayHost around this view");
  const id = useId();

  useLayoutEffect(() => {
    blurFocusedField();
    ignoreCurrentTouch();
    ignoreSecondPress();
    return () => {
      ignoreSecondPress();
      layers.close(id);
    };
  }, [layers, id]);
  useLayoutEffect(() => layers.show({ ...content, id }));
  return null;
}
