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
  /** Maximum height of the image. */
  readonly maxSize?: ImageSize;
  /** Whether a tap opens the image. If false, a tap has the effect of a long press. */
  readonly isPreviewable?: boolean;
  /** Whether to show an animated GIF as a still image. */
  readonly shouldRenderGifAsPicture?: boolean;
  readonly onLongPress?: () => void;
}

/** Shows an image, which opens on a tap. While it loads, a blurred copy is visible. */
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
            <FadingImage url={picture.tinyThumbnailUrl} fit={picture.fit} blurRadius={1} />
            <FadingImage url={picture.thumbnailUrl} fit={picture.fit} />
          </>
        )}
      </View>
    </TouchableHighlight>
  );
}

interface FadingImageProps {
  readonly url: string;
  readonly fit: "fill" | "contain";
  readonly blurRadius?: number;
}

/** Image that fades in over the views behind it when it has loaded. */
function FadingImage({ url, fit, blurRadius = 0 }: FadingImageProps) {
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
