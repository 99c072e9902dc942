import { useState, type ReactNode } from "react";
import { StyleSheet, type ImageStyle, type StyleProp } from "react-native";
import { Image } from "@/components/common/Image";

interface PhotoProps {
  readonly url: string | null | undefined;
  readonly label: string;
  readonly style: StyleProp<ImageStyle>;
  /** Stand in for a photo that is missing, or can't be loaded. */
  readonly children: ReactNode;
}

export function Photo({ url, label, style, children }: PhotoProps) {
  const [failedUrl, setFailedUrl] = useState<string>();
  if (!url) return children;
  const hasFailed = failedUrl === url;
  return (
    <>
      {hasFailed && children}
      <Image
        source={url}
        style={[style, hasFailed && styles.failed]}
        accessibilityLabel={hasFailed ? "" : label}
        onError={() => setFailedUrl(url)}
        onLoad={() => setFailedUrl(undefined)}
      />
    </>
  );
}

// It stays, as it is tried again.
const styles = StyleSheet.create({ failed: { position: "absolute", opacity: 0 } });
