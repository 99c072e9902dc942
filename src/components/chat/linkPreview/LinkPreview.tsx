import { memo } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { openLink } from "@/components/common/openLink";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { Image } from "@/platform/image";
import { useLinkPreview } from "./useLinkPreview";

interface LinkPreviewProps {
  readonly url: string;
  readonly messageId: string;
  readonly onLongPress?: (() => void) | undefined;
}

/** How the page behind a link of a message presents itself. */
export const LinkPreview = memo(({ url, messageId, onLongPress }: LinkPreviewProps) => {
  const { page, isLinkPreviewEnabled, imageUrl, onImageError } = useLinkPreview(url, messageId);
  const { publisher, logo, title, description } = page ?? {};
  const isBlank = !(publisher || logo || title || description || imageUrl);
  if (!isLinkPreviewEnabled || isBlank) return null;
  return (
    <Pressable
      accessibilityRole="link"
      aria-label={title ?? url}
      style={[styles.card, title ? styles.titledCard : null]}
      onPress={() => openLink(url)}
      onLongPress={onLongPress}
    >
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
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: { marginBottom: metrics.gridCellSize },
  titledCard: {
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
