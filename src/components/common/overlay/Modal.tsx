import type { ReactNode } from "react";
import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { Layer } from "./Layer";

interface ModalProps {
  readonly isVisible: boolean;
  /** Of the area around the content: in the middle of the screen with a margin, by default. */
  readonly style?: StyleProp<ViewStyle>;
  readonly onBackdropPress?: (() => void) | undefined;
  /** The same as a press on the backdrop, if not given. */
  readonly onBackButtonPress?: (() => void) | undefined;
  readonly onModalHide?: (() => void) | undefined;
  readonly backdropColor?: string;
  readonly backdropOpacity?: number;
  /** Exists only while the modal is shown. */
  readonly children: ReactNode;
}

/** Never hides itself: it asks, and whoever shows it decides. */
export const Modal = ({
  isVisible,
  style,
  onBackdropPress,
  onBackButtonPress = onBackdropPress,
  onModalHide,
  backdropColor = colors.blackColor,
  backdropOpacity = metrics.backdropEnteredOpacity,
  children,
}: ModalProps) => (
  <Layer
    isVisible={isVisible}
    backdropColor={backdropColor}
    backdropOpacity={backdropOpacity}
    fadeDuration={metrics.modalTransitionDuration}
    onBackdropPress={onBackdropPress}
    onBackRequest={onBackButtonPress}
    onHidden={onModalHide}
  >
    <View style={[styles.area, style]}>{children}</View>
  </Layer>
);

const styles = StyleSheet.create({
  area: {
    flex: 1,
    justifyContent: "center",
    margin: 4 * metrics.gridCellSize,
    pointerEvents: "box-none",
  },
});
