import { createContext, useContext, useId, useLayoutEffect, useRef, type ReactNode } from "react";
import "@/platform/heldFinger"; // runs before it is first used, and so knows of the finger that opens a layer
import { ignoreHeldFinger } from "@/platform/heldFinger";
import { leaveField } from "@/platform/keyboard";
import { ignoreSecondPress } from "@/platform/secondPress";

/** What a layer shows, and whom it tells what the person does. */
export interface LayerContent {
  readonly children: ReactNode;
  readonly backdropColor: string;
  readonly backdropOpacity: number;
  /** How long the layer takes to appear and to vanish, in milliseconds. */
  readonly fadeDuration: number;
  readonly onBackdropPress?: (() => void) | undefined;
  /** Android's back button, and Escape in a browser. */
  readonly onBackRequest?: (() => void) | undefined;
  /** The layer has vanished. */
  readonly onHidden?: (() => void) | undefined;
}

export interface OpenLayer extends LayerContent {
  readonly id: string;
}

export interface Layers {
  /** Puts a new layer on top; draws one that is already open anew, where it is. */
  readonly show: (layer: OpenLayer) => void;
  readonly close: (id: string) => void;
}

export const LayersContext = createContext<Layers | null>(null);

/**
 * Shows its children over the whole app, from wherever in it this stands. They exist only while they
 * are shown, and stay as they were while the layer vanishes. The `OverlayHost` draws them, so they
 * find only the contexts around that.
 */
export function Layer({
  isVisible,
  onHidden,
  ...content
}: LayerContent & { readonly isVisible: boolean }) {
  // A layer has vanished some time after it was last shown from here, and then wants the newest.
  const latestOnHidden = useRef(onHidden);
  useLayoutEffect(() => {
    latestOnHidden.current = onHidden;
  });
  return isVisible && <Opening {...content} onHidden={() => latestOnHidden.current?.()} />;
}

/** One time that a layer is open: each starts with new content. */
function Opening(content: LayerContent) {
  const layers = useContext(LayersContext);
  if (!layers) throw new Error("There is no OverlayHost around this view");
  const id = useId();

  useLayoutEffect(() => {
    leaveField();
    ignoreHeldFinger();
    ignoreSecondPress();
    return () => {
      ignoreSecondPress();
      layers.close(id);
    };
  }, [layers, id]);
  useLayoutEffect(() => layers.show({ ...content, id }));
  return null;
}
