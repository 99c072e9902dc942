import type { ReactNode } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { useSafeAreaInsets } from "@/platform/safeArea";
import { Layer } from "./Layer";

interface ActionSheetProps {
  readonly isVisible?: boolean;
  readonly title?: ReactNode;
  readonly options?: readonly ReactNode[];
  readonly disabledIndexes?: readonly number[];
  readonly onClose?: () => void;
  readonly onSelectOption?: (index: number) => void;
}

/** Menu at the bottom of the screen. Stays open until `isVisible` is false. */
export function ActionSheet({
  isVisible = false,
  title,
  options = [],
  disabledIndexes = [],
  onClose = doNothing,
  onSelectOption = doNothing,
}: ActionSheetProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Layer
      isVisible={isVisible}
      backdropColor={colors.blackColor}
      backdropOpacity={0.4}
      fadeDuration={0}
      onBackdropPress={onClose}
      onBackRequest={onClose}
    >
      <View style={[styles.area, { paddingBottom: bottom }]}>
        <ScrollView alwaysBounceVertical={false} style={styles.options}>
          {!!title && (
            <View style={[styles.box, styles.title]}>
              <Text numberOfLines={1} style={styles.titleText}>
                {title}
              </Text>
            </View>
          )}
          {options.map((option, index) => (
            <Pressable
              key={index}
              role="button"
              disabled={disabledIndexes.includes(index)}
              onPress={() => onSelectOption(index)}
              style={({ pressed }) => [
                styles.box,
                styles.option,
                index === options.length - 1 && styles.lastOption,
                pressed && styles.pressed,
              ]}
            >
              {option}
            </Pressable>
          ))}
        </ScrollView>
        <Pressable role="button" onPress={() => onClose()} style={[styles.box, styles.close]}>
          <Text style={styles.closeText}>{i18n.t("Close")}</Text>
        </Pressable>
      </View>
    </Layer>
  );
}

const { gridCellSize, largeFontSize, normalFontSize } = metrics;
const borderRadius = 14;

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: "flex-end", pointerEvents: "box-none" },
  options: { flexGrow: 0 },
  box: {
    alignItems: "center",
    justifyContent: "center",
    marginHorizontal: 2 * gridCellSize,
    backgroundColor: colors.whiteTwoColor,
  },
  title: {
    minHeight: 10 * gridCellSize,
    paddingHorizontal: 3 * gridCellSize,
    borderTopLeftRadius: borderRadius,
    borderTopRightRadius: borderRadius,
  },
  titleText: { color: colors.warmGreyTwoColor, fontSize: normalFontSize },
  option: {
    minHeight: 11 * gridCellSize,
    marginTop: StyleSheet.hairlineWidth,
    padding: 2 * gridCellSize,
  },
  lastOption: { borderBottomLeftRadius: borderRadius, borderBottomRightRadius: borderRadius },
  pressed: { backgroundColor: colors.whiteColor },
  close: { minHeight: 11 * gridCellSize, marginVertical: 2 * gridCellSize, borderRadius },
  closeText: { color: colors.blueGreyColor, fontSize: largeFontSize },
});
