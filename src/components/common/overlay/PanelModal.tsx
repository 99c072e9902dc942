import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { useSafeAreaInsets } from "@/platform/safeArea";
import { Modal } from "./Modal";

interface PanelModalProps {
  readonly isVisible: boolean;
  /** Whether the panel is at the bottom of the screen. By default, it is in the middle. */
  readonly isAtBottom?: boolean;
  readonly onClose: () => void;
  /** Mounted only while the modal is visible. So each opening starts with new state. */
  readonly children: ReactNode;
}

/** White panel for a `ModalForm` or a few options. Stays open until `isVisible` is false. */
export function PanelModal({ isVisible, isAtBottom = false, onClose, children }: PanelModalProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal isVisible={isVisible} onBackdropPress={onClose} style={isAtBottom && styles.bottomArea}>
      <View
        style={[
          styles.panel,
          isAtBottom && [styles.bottomPanel, { paddingBottom: Math.max(panelPadding, bottom) }],
        ]}
      >
        {children}
      </View>
    </Modal>
  );
}

const panelPadding = 4 * metrics.gridCellSize;

const styles = StyleSheet.create({
  bottomArea: { justifyContent: "flex-end", margin: 0 },
  panel: {
    maxHeight: "100%",
    padding: panelPadding,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  bottomPanel: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
});
