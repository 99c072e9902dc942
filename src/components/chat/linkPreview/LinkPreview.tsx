import { memo } from "react";
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { LinkText } from "@/components/chat/text/LinkText";
import { Image } from "@/components/common/Image";
import { openLink } from "@/components/common/openLink";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { useLinkPreview } from "./useLinkPreview";

interface LinkPreviewProps {
  readonly url: string;
  readonly messageId: string;
  /** Whether to show the link above the preview. Without a preview, only the link is shown. */
  readonly shouldRenderUrl?: boolean;
  /** Text of the link. By default, it is the URL. */
  readonly linkText?: string;
  readonly style?: StyleProp<ViewStyle>;
  readonly onLongPress?: (() => void) | undefined;
}

/** Shows the title, description and image of a page to which a message links. */
export const LinkPreview = memo(function LinkPreview({
  url,
  messageId,
  shouldRenderUrl = false,
  linkText = url,
  style = styles.card,
  onLongPress,
}: LinkPreviewProps) {
  const { page, isLinkPreviewEnabled, imageUrl, onImageError } = useLinkPreview(url, messageId);
  const { publisher, logo, title, description } = page ?? {};
  const isBlank = !(publisher || logo || title || description || imageUrl);
  const showsPage = isLinkPreviewEnabled && !isBlank;
  if (!showsPage && !shouldRenderUrl) return null;
  const onPress = () => openLink(url);
  return (
    <Pressable
      accessibilityRole="link"
      aria-label={title ?? url}
      style={style}
      onPress={onPress}
      onLongPress={onLongPress}
    >
      {shouldRenderUrl && <LinkText text={linkText} onPress={onPress} onLongPress={onLongPress} />}
      {showsPage && (
        <View style={title ? styles.titledPage : null}>
          {(publisher || logo) && (
            <View style={styles.publisher}>
              {logo && <Image source={logo} style={styles.logo} accessibilityLabel="" />}
              <Text style={[styles.text, styles.publisherName]}>{publisher}</Text>
            </View>
          )}
          {title && <Text style={[styles.text, styles.title]}>{title}</Text>}
          {description && <Text style={styles.text}>{description}</Text>}
          {imageUrl && (
            <Image
              source={imageUrl}
              style={styles.image}
              contentFit="contain"
              contentPosition="left"
              accessibilityLabel=""
              onError={onImageError}
            />
          )}
        </View>
      )}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: { marginBottom: metrics.gridCellSize },
  titledPage: {
    marginTop: 2 * metrics.gridCellSize,
    paddingLeft: 2 * metrics.gridCellSize,
    borderLeftWidth: 4,
    borderLeftColor: colors.cloudyBlue30Color,
  },
  publisher: { flexDirection: "row", alignItems: "center" },
  publisherName: { flexShrink: 1 },
  logo: { width: 15, height: 15, marginRight: metrics.gridCellSize },
  text: { fontSize: metrics.normalFontSize },
  title: { fontWeight: metrics.boldFontWeight },
  image: { width: "100%", height: 160, marginTop: 3 * metrics.gridCellSize },
});
