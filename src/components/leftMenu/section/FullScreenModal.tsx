import type { ReactNode } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { useSafeAreaInsets } from "../../../platform/safeArea";
import { CloseIcon } from "../../common/icons/icons";
import { Modal } from "../../common/overlay/Modal";
import { Text } from "../../common/Text";
import { colors } from "../../common/tokens/colors";
import { metrics } from "../../common/tokens/metrics";

interface FullScreenModalProps {
  readonly isVisible: boolean;
  readonly title: string;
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
      onBackdropPress={onClose}
      style={{ marginTop: top + margin, marginBottom: bottom + margin }}
    >
      <View style={styles.content}>
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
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
    justifyContent: "space-between",
    marginBottom: margin,
  },
  title: { color: colors.darkGreyBlueColor, fontSize: metrics.mediumFontSize },
});
