import { useEffect, useEffectEvent, useState, type ComponentType } from "react";
import { AccessibilityInfo, Animated, Pressable, StyleSheet, View } from "react-native";
import { createIcon } from "@/components/common/icons/createIcon";
import { CloseIcon } from "@/components/common/icons/icons";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";
import { i18n } from "@/i18n/i18nSetup";
import { hasNativeDriver } from "@/platform/nativeAnimation";
import { isIOS } from "@/platform/platformInfo";
import { ignoreSecondPress } from "@/platform/secondPress";
import { Path } from "@/platform/svg";
import { HumanMessageKind } from "@/store/results/actionResult";

export interface AlertBannerProps {
  readonly kind: string;
  readonly text: string;
  readonly onClose: () => void;
}

const ALERT_DURATION_MS = 4000;

/**
 * Banner that slides in from the top of the screen, and out again after 4 seconds. It covers the
 * buttons of the screen's header, so a press anywhere on the banner closes it.
 */
export function AlertBanner({ kind, text, onClose }: AlertBannerProps) {
  const [slide] = useState(() => new Animated.Value(0));
  const close = useEffectEvent(onClose);
  useEffect(() => {
    const slideTo = (toValue: number) =>
      Animated.timing(slide, {
        toValue,
        duration: 200,
        useNativeDriver: hasNativeDriver,
      });
    slideTo(1).start();
    const timer = setTimeout(() => slideTo(0).start(() => close()), ALERT_DURATION_MS);
    return () => clearTimeout(timer);
  }, [slide]);

  const { title = kind, color = colors.whiteTwoColor, Icon } = alertStyleByKind[kind] ?? {};
  useEffect(() => {
    // Announce the alert explicitly, because live regions don't work on iOS.
    if (isIOS) AccessibilityInfo.announceForAccessibility(`${title}: ${text}`);
  }, [title, text]);
  const closeNow = () => {
    ignoreSecondPress(); // a second tap would press the button behind the banner
    onClose();
  };
  const translateY = slide.interpolate({ inputRange: [0, 1], outputRange: [-150, 0] });
  return (
    <Animated.View
      role="alert"
      accessibilityLiveRegion="assertive"
      style={{ transform: [{ translateY }] }}
    >
      <Pressable
        accessible={false}
        onPress={closeNow}
        style={[styles.banner, { backgroundColor: color }]}
      >
        {Icon && <Icon />}
        <View style={styles.message}>
          <Text style={[styles.text, styles.title]}>{title}</Text>
          <Text style={styles.text}>{text}</Text>
        </View>
        <Pressable
          role="button"
          aria-label={i18n.t("Close")}
          hitSlop={getHitSlop(closeIconSize)}
          onPress={closeNow}
        >
          <CloseIcon color={textColor} style={styles.closeIcon} />
        </Pressable>
      </Pressable>
    </Animated.View>
  );
}

const { gridCellSize } = metrics;
const closeIconSize = 12;

/** Readable on all background colours of the banners. */
const textColor = colors.darkTwoColor;

const createAlertIcon = (path: string) =>
  createIcon(
    {
      width: 24,
      height: 24,
      strokeWidth: 2,
      strokeLinecap: "round",
      shapes: <Path d={path} />,
    },
    { color: textColor },
  );
const circlePath = "M2 12a10 10 0 1 0 20 0a10 10 0 1 0-20 0";

interface AlertStyle {
  readonly title: string;
  readonly color: string;
  readonly Icon: ComponentType;
}

const alertStyleByKind: Readonly<Partial<Record<string, AlertStyle>>> = {
  [HumanMessageKind.success]: {
    title: "Success",
    color: colors.darkMintColor,
    Icon: createAlertIcon(`${circlePath}M7.5 12.5l3 3 6-6.5`),
  },
  [HumanMessageKind.error]: {
    title: "Error",
    color: colors.coralPinkTwoColor,
    Icon: createAlertIcon(`${circlePath}M9 9l6 6M15 9l-6 6`),
  },
  [HumanMessageKind.warning]: {
    title: "Warning",
    color: colors.mangoColor,
    Icon: createAlertIcon("M12 3 22 20.5H2ZM12 10v4.5M12 17.4v.1"),
  },
  [HumanMessageKind.information]: {
    title: "Information",
    color: colors.dodgerBlueTwoColor,
    Icon: createAlertIcon(`${circlePath}M12 11v6M12 7.2v.1`),
  },
};

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
    margin: gridCellSize,
    padding: 3 * gridCellSize,
    borderRadius: metrics.largeBorderRadius,
    boxShadow: `0 2px 10px ${colors.black25Color}`,
  },
  message: { flex: 1 },
  text: { color: textColor, fontSize: metrics.normalFontSize },
  title: { fontWeight: metrics.boldFontWeight },
  closeIcon: { width: closeIconSize, height: closeIconSize },
});
