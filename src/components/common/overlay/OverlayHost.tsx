import { useEffect, useState, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { onBackRequest } from "@/platform/backRequests";
import { Pane } from "@/platform/pane";
import { LayersContext, type Layers, type OpenLayer } from "./Layer";
import { LayerFrame } from "./LayerFrame";

interface DrawnLayer extends OpenLayer {
  readonly isClosing?: boolean;
}

/** Renders the app, and all open layers above it. The newest layer is on top. */
export function OverlayHost({ children }: { children: ReactNode }) {
  const [drawn, setDrawn] = useState<readonly DrawnLayer[]>([]);
  const [layers] = useState<Layers>(() => ({
    show: (layer) =>
      setDrawn((before) =>
        before.some(({ id }) => id === layer.id)
          ? before.map((other) => (other.id === layer.id ? layer : other))
          : [...before, layer],
      ),
    close: (id) =>
      setDrawn((before) =>
        before.map((layer) => (layer.id === id ? { ...layer, isClosing: true } : layer)),
      ),
  }));

  const top = drawn.filter(({ isClosing }) => !isClosing).at(-1);
  useEffect(() => {
    if (!top) return;
    return onBackRequest(() => {
      top.onBackRequest?.();
      return true;
    });
  }, [top]);

  return (
    <LayersContext value={layers}>
      <View style={styles.host}>
        <Pane isOnTop={!top} style={styles.host}>
          {children}
        </Pane>
        {drawn.map(({ id, isClosing = false, ...layer }) => (
          <LayerFrame
            {...layer}
            key={id}
            isOnTop={id === top?.id}
            isClosing={isClosing}
            onHidden={() => {
              setDrawn((before) => before.filter((other) => other.id !== id));
              layer.onHidden?.();
            }}
          />
        ))}
      </View>
    </LayersContext>
  );
}

const styles = StyleSheet.create({ host: { flex: 1 } });
