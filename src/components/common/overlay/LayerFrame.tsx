import { useEffect, useEffectEvent, useState } from "react";
import { Animated, Pressable, StyleSheet, View } from "react-native";
import { i18n } from "@/i18n/i18nSetup";
import { CoverableView } from "@/platform/coverableView";
import { KeyboardAvoidingView } from "@/platform/keyboard";
import { hasNativeDriver } from "@/platform/nativeAnimation";
import { skippedTabIndex } from "@/platform/tabOrder";
import type { LayerContent } from "./Layer";

interface LayerFrameProps extends LayerContent {
  readonly isOnTop: boolean;
  readonly isClosing: boolean;
}

/** Renders a layer: a backdrop over the whole window, and the content above the keyboard. */
export function LayerFrame({
  children,
  backdropColor,
  backdropOpacity,
  fadeDuration,
  isOnTop,
  isClosing,
  onBackdropPress,
  onBackRequest,
  onHidden,
}: LayerFrameProps) {
  const [opacity] = useState(() => new Animated.Value(fadeDuration ? 0 : 1));
  const onFaded = useEffectEvent(() => isClosing && onHidden?.());
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: isClosing ? 0 : 1,
      duration: fadeDuration,
      useNativeDriver: hasNativeDriver,
    });
    fade.start(({ finished }) => finished && onFaded());
    return () => fade.stop();
  }, [opacity, fadeDuration, isClosing]);

  return (
    <CoverableView
      isOnTop={isOnTop}
      role="dialog"
      aria-modal={isOnTop}
      accessibilityViewIsModal={isOnTop}
      onAccessibilityEscape={onBackRequest}
      style={[StyleSheet.absoluteFill, isClosing && styles.untouchable]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
        <View
          style={[
            StyleSheet.absoluteFill,
            { backgroundColor: backdropColor, opacity: backdropOpacity },
          ]}
        />
        {/* The coloured view is no button: if it is transparent, iOS ignores presses on it. */}
        {onBackdropPress && (
          <Pressable
            role="button"
            aria-label={i18n.t("Dismiss")}
            tabIndex={skippedTabIndex}
            onPress={() => onBackdropPress()}
            // VoiceOver taps the middle of a view. Here, that would press the content instead.
            onAccessibilityTap={() => onBackdropPress()}
            style={StyleSheet.absoluteFill}
          />
        )}
        <KeyboardAvoidingView behavior="padding" style={[StyleSheet.absoluteFill, styles.area]}>
          {children}
        </KeyboardAvoidingView>
      </Animated.View>
    </CoverableView>
  );
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: "none" },
  /** Lets presses beside the content reach the backdrop. */
  area: { pointerEvents: "box-none" },
});
