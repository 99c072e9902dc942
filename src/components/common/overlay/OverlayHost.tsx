import { useEffect, useState, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { onBackRequest } from "@/platform/backRequests";
import { CoverableView } from "@/platform/coverableView";
import { LayerControllerContext, type LayerController, type OpenLayer } from "./Layer";
import { LayerFrame } from "./LayerFrame";

interface RenderedLayer extends OpenLayer {
  readonly isClosing?: boolean;
}

/** Renders the app, and all open layers above it. The newest layer is on top. */
export function OverlayHost({ children }: { children: ReactNode }) {
  const [renderedLayers, setRenderedLayers] = useState<readonly RenderedLayer[]>([]);
  const [layerController] = useState<LayerController>(() => ({
    show: (layer) =>
      setRenderedLayers((before) =>
        before.some(({ id }) => id === layer.id)
          ? before.map((other) => (other.id === layer.id ? layer : other))
          : [...before, layer],
      ),
    close: (id) =>
      setRenderedLayers((before) =>
        before.map((layer) => (layer.id === id ? { ...layer, isClosing: true } : layer)),
      ),
  }));

  const top = renderedLayers.filter(({ isClosing }) => !isClosing).at(-1);
  useEffect(() => {
    if (!top) return;
    return onBackRequest(() => {
      top.onBackRequest?.();
      return true;
    });
  }, [top]);

  return (
    <LayerControllerContext value={layerController}>
      <View style={styles.host}>
        <CoverableView isOnTop={!top} style={styles.host}>
          {children}
        </CoverableView>
        {renderedLayers.map(({ id, isClosing = false, ...layer }) => (
          <LayerFrame
            {...layer}
            key={id}
            isOnTop={id === top?.id}
            isClosing={isClosing}
            onHidden={() => {
              setRenderedLayers((before) => before.filter((other) => other.id !== id));
              layer.onHidden?.();
            }}
          />
        ))}
      </View>
    </LayerControllerContext>
  );
}

const styles = StyleSheet.create({ host: { flex: 1 } });
