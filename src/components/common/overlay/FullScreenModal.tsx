import type { ReactNode } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { CloseIcon } from "@/components/common/icons/icons";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { useSafeAreaInsets } from "@/platform/safeArea";
import { StatusBar } from "@/platform/statusBar";
import { Modal } from "./Modal";

interface FullScreenModalProps {
  readonly isVisible: boolean;
  /** Beside the cross that closes the modal. */
  readonly title?: string;
  readonly onClose: () => void;
  /** Exists only while the modal is shown, so each opening starts anew. */
  readonly children: ReactNode;
}

/** Covers the whole app. Never hides itself. */
export function FullScreenModal({ isVisible, title, onClose, children }: FullScreenModalProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Modal
      isVisible={isVisible}
      backdropColor={colors.whiteTwoColor}
      backdropOpacity={1}
      // No press beside the content: what was typed there would be gone.
      onBackButtonPress={onClose}
      style={{ marginTop: top + margin, marginBottom: bottom + margin }}
    >
      <StatusBar style="dark" />
      <View style={styles.content}>
        <View style={styles.header}>
          {title !== undefined && (
            <Text accessibilityRole="header" style={styles.title}>
              {title}
            </Text>
          )}
          <TouchableOpacity
            accessibilityRole="button"
            aria-label="Close"
            hitSlop={3 * metrics.gridCellSize}
            onPress={() => onClose()}
          >
            <CloseIcon color={colors.cloudyBlueColor} />
          </TouchableOpacity>
        </View>
        {children}
      </View>
    </Modal>
  );
}

const margin = 4 * metrics.gridCellSize;

const styles = StyleSheet.create({
  content: { flex: 1 },
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    marginBottom: margin,
  },
  title: { flex: 1, color: colors.darkGreyBlueColor, fontSize: metrics.mediumFontSize },
});
