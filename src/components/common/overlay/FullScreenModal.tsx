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
  /** Shown beside the close button. */
  readonly title?: string;
  readonly onClose: () => void;
  /** Mounted only while the modal is visible. So each opening starts with new state. */
  readonly children: ReactNode;
}

/** Modal that covers the whole app. Stays open until `isVisible` is false. */
export function FullScreenModal({ isVisible, title, onClose, children }: FullScreenModalProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Modal
      isVisible={isVisible}
      backdropColor={colors.whiteTwoColor}
      backdropOpacity={1}
      // Don't close the modal on a press beside the content: the user would lose typed text.
      onBackButtonPress={onClose}
      style={{ marginTop: top + modalMargin, marginBottom: bottom + modalMargin }}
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

const modalMargin = 4 * metrics.gridCellSize;

const styles = StyleSheet.create({
  content: { flex: 1 },
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    marginBottom: modalMargin,
  },
  title: { flex: 1, color: colors.darkGreyBlueColor, fontSize: metrics.mediumFontSize },
});
