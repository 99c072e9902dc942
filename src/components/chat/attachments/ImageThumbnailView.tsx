import { useState } from "react";
import {
  Animated,
  StyleSheet,
  TouchableHighlight,
  View,
  type StyleProp,
  type ViewStyle,
} from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { Image } from "@/components/common/Image";
import { colors } from "@/components/common/tokens/colors";
import { i18n } from "@/i18n/i18nSetup";
import { isGif } from "@/models/chat/files/contentTypes";
import { ImageSize } from "@/models/chat/files/imageEnums";
import { hasNativeDriver } from "@/platform/nativeAnimation";
import { useImageThumbnail } from "./useImageThumbnail";

interface ImageThumbnailViewProps {
  readonly fileId: string;
  readonly style?: StyleProp<ViewStyle>;
  /** How high the box may be. */
  readonly maxSize?: ImageSize;
  /** Otherwise a press does what a long one does. */
  readonly isPreviewable?: boolean;
  /** Shows a still picture of an animation. */
  readonly shouldRenderGifAsPicture?: boolean;
  readonly onLongPress?: () => void;
}

/** A picture that opens at a press. It comes into view from a blurred to a sharp copy. */
export function ImageThumbnailView({
  fileId,
  style,
  maxSize = ImageSize.MEDIUM,
  isPreviewable = true,
  shouldRenderGifAsPicture = false,
  onLongPress = doNothing,
}: ImageThumbnailViewProps) {
  const picture = useImageThumbnail({ fileId, maxSize, isPreviewable, onLongPress });
  const isAnimated = isGif(picture.contentType) && !shouldRenderGifAsPicture;
  return (
    <TouchableHighlight
      accessibilityRole="button"
      aria-label={picture.name ?? i18n.t("Image")}
      underlayColor={colors.whiteTwoColor}
      onPress={picture.onPress}
      onLongPress={() => onLongPress()}
      style={[styles.box, style, picture.size]}
    >
      <View style={styles.layer}>
        {isAnimated ? (
          <Image source={picture.fileUrl} style={styles.layer} contentFit={picture.fit} />
        ) : (
          <>
            <FadingPicture url={picture.tinyThumbnailUrl} fit={picture.fit} blurRadius={1} />
            <FadingPicture url={picture.thumbnailUrl} fit={picture.fit} />
          </>
        )}
      </View>
    </TouchableHighlight>
  );
}

interface FadingPictureProps {
  readonly url: string;
  readonly fit: "fill" | "contain";
  readonly blurRadius?: number;
}

/** Covers what lies beneath once it has loaded. */
function FadingPicture({ url, fit, blurRadius = 0 }: FadingPictureProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const fadeIn = () =>
    Animated.timing(opacity, { toValue: 1, useNativeDriver: hasNativeDriver }).start();
  return (
    <Animated.View style={[styles.layer, styles.covering, { opacity }]}>
      <Image
        source={url}
        style={styles.layer}
        contentFit={fit}
        blurRadius={blurRadius}
        onLoad={fadeIn}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: "hidden", backgroundColor: colors.cloudyBlueColor },
  layer: { width: "100%", height: "100%" },
  covering: { position: "absolute", backgroundColor: colors.cloudyBlueColor },
});
