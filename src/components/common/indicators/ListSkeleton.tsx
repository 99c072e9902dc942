import { useEffect, useId, useState } from "react";
import { Animated, Easing, StyleSheet, View } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { i18n } from "@/i18n/i18nSetup";
import { hasNativeDriver } from "@/platform/nativeAnimation";
import { Defs, LinearGradient, Rect, Stop, Svg } from "@/platform/svg";
import { useIsHidden } from "@/store/views";

interface ListSkeletonProps {
  readonly isAnimationEnabled?: boolean;
  /** Time in seconds that the highlight needs to cross the skeleton. A larger value is slower. */
  readonly animationSpeed?: number;
  readonly backgroundColor?: string;
  readonly foregroundColor?: string;
}

// Size in the skeleton's own units. The skeleton is scaled to fit into the view around it.
const skeletonSize = { width: 400, height: 220 };

const skeletonShapes = [
  { circleY: 20, barX: 55, barY: 15 },
  { circleY: 80, barX: 56, barY: 75 },
  { circleY: 140, barX: 55, barY: 135 },
  { circleY: 200, barX: 56, barY: 196 },
].flatMap(({ circleY, barX, barY }) => [
  { left: 2, top: circleY - 20, width: 40, height: 40, borderRadius: 20 },
  { left: barX, top: barY, width: 0.8 * skeletonSize.width, height: 15, borderRadius: 5 },
]);

/** Animated placeholder for the rows of a list that is still loading. */
export function ListSkeleton({
  isAnimationEnabled = true,
  animationSpeed = 2,
  backgroundColor = colors.darkTwoColor,
  foregroundColor = colors.cloudyBlueColor,
}: ListSkeletonProps) {
  const [scale, setScale] = useState(0);
  const isHidden = useIsHidden();
  const translateX = useHighlightAnimation(isAnimationEnabled && !isHidden, animationSpeed);
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={i18n.t("Loading")}
      style={styles.box}
      onLayout={({ nativeEvent: { layout } }) =>
        setScale(Math.min(layout.width / skeletonSize.width, layout.height / skeletonSize.height))
      }
    >
      <View style={[styles.drawing, { transform: [{ scale }] }]}>
        {skeletonShapes.map((shape) => (
          <View
            key={`${shape.left} ${shape.top}`}
            style={[styles.shape, shape, { backgroundColor }]}
          >
            {isAnimationEnabled && (
              <Animated.View
                style={[styles.highlight, { left: -shape.left, transform: [{ translateX }] }]}
              >
                <HighlightGradient color={foregroundColor} />
              </Animated.View>
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

function useHighlightAnimation(isRunning: boolean, seconds: number) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isRunning) return;
    const sweep = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: seconds * 1000,
        easing: Easing.linear,
        useNativeDriver: hasNativeDriver,
        // Don't count this as an interaction. Lists render more rows only after all interactions.
        isInteraction: false,
      }),
    );
    sweep.start();
    return () => sweep.stop();
  }, [progress, isRunning, seconds]);
  return progress.interpolate({
    inputRange: [0, 1],
    outputRange: [-skeletonSize.width, 0],
  });
}

/**
 * Gradient with two equal waves, so that the animation can repeat without a jump. It is never fully
 * transparent, because the shapes below it have the same colour as the side menu.
 */
function HighlightGradient({ color }: { color: string }) {
  const id = useId();
  return (
    <Svg width="100%" height="100%">
      <Defs>
        <LinearGradient id={id}>
          {[0.3, 1, 0.3, 1, 0.3].map((opacity, index) => (
            <Stop key={index} offset={index / 4} stopColor={color} stopOpacity={opacity} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  box: { width: "100%", height: "100%" },
  drawing: { ...skeletonSize, transformOrigin: "top left" },
  shape: { position: "absolute", overflow: "hidden" },
  highlight: { position: "absolute", width: 2 * skeletonSize.width, height: "100%" },
});
