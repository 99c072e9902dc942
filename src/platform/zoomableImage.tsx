import { useState } from "react";
import { StyleSheet, useWindowDimensions } from "react-native";
import { Gesture, GestureDetector, GestureHandlerRootView } from "react-native-gesture-handler";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { Image } from "./image";
import { getLayoutScale, unzoomed, closeGaps, zoomAround, type Size } from "./zoom";

interface ZoomableImageProps {
  readonly url: string;
  readonly onLoad: () => void;
  readonly onError: () => void;
  readonly onSwipeDown: () => void;
}

const MIN_SWIPE_DISTANCE = 100;
const MIN_SWIPE_SPEED = 800;
const DOUBLE_TAP_SCALE = 2.5;

/** Full-screen image that the user can enlarge with two fingers or a double tap. */
export function ZoomableImage({ url, onLoad, onError, onSwipeDown }: ZoomableImageProps) {
  const [screen, setScreen] = useState<Size>({ width: 1, height: 1 });
  const [picture, setPicture] = useState<Size>({ width: 1, height: 1 });
  const zoom = useSharedValue(unzoomed);
  const fromMiddle = (x: number, y: number) => {
    "worklet";
    return { x: x - screen.width / 2, y: y - screen.height / 2 };
  };

  const pinch = Gesture.Pinch().onChange(({ scaleChange, focalX, focalY }) => {
    const newZoom = zoomAround(zoom.get(), scaleChange, fromMiddle(focalX, focalY));
    zoom.set(closeGaps(newZoom, picture, screen));
  });
  const pan = Gesture.Pan()
    .averageTouches(true)
    .onChange(({ changeX, changeY }) => {
      const { scale, x, y } = zoom.get();
      if (scale === 1) zoom.set({ scale, x, y: Math.max(0, y + changeY) });
      else zoom.set(closeGaps({ scale, x: x + changeX, y: y + changeY }, picture, screen));
    })
    .onEnd(({ velocityY }) => {
      const { scale, y } = zoom.get();
      if (scale > 1) return;
      if (y > MIN_SWIPE_DISTANCE || (y > 0 && velocityY > MIN_SWIPE_SPEED))
        scheduleOnRN(onSwipeDown);
      else zoom.set(withTiming(unzoomed));
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(({ x, y }) => {
      const enlarged = zoomAround(unzoomed, DOUBLE_TAP_SCALE, fromMiddle(x, y));
      const isEnlarged = zoom.get().scale > 1;
      zoom.set(withTiming(isEnlarged ? unzoomed : closeGaps(enlarged, picture, screen)));
    });

  const window = useWindowDimensions();
  const sharpness = getLayoutScale(window, window.scale);
  const style = useAnimatedStyle(() => {
    const { scale, x, y } = zoom.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale: scale / sharpness }] };
  });
  return (
    // Gestures need a root view, and this image is not inside that of the app's screens.
    <GestureHandlerRootView style={styles.screen}>
      <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, doubleTap)}>
        <Animated.View
          collapsable={false}
          onLayout={({ nativeEvent }) => setScreen(nativeEvent.layout)}
          style={[styles.screen, styles.middle]}
        >
          <Animated.View
            style={[{ width: `${100 * sharpness}%`, height: `${100 * sharpness}%` }, style]}
          >
            <Image
              source={url}
              contentFit="contain"
              draggable={false} // keeps a browser from dragging the image with the mouse
              onLoad={({ source }) => {
                setPicture(source);
                onLoad();
              }}
              onError={onError}
              style={styles.screen}
            />
          </Animated.View>
        </Animated.View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  middle: { alignItems: "center", justifyContent: "center" },
});
