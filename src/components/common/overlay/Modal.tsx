import type { ReactNode } from "react";
import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { Layer } from "./Layer";

interface ModalProps {
  readonly isVisible: boolean;
  /** Style of the area around the content. By default, the content is in the middle. */
  readonly style?: StyleProp<ViewStyle>;
  readonly onBackdropPress?: (() => void) | undefined;
  /** Defaults to `onBackdropPress`. */
  readonly onBackButtonPress?: (() => void) | undefined;
  readonly onModalHide?: (() => void) | undefined;
  readonly backdropColor?: string;
  readonly backdropOpacity?: number;
  /** Mounted only while the modal is visible. */
  readonly children: ReactNode;
}

/** Covers the app while `isVisible` is true. The callbacks only ask the parent to change that. */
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
