import { useState, type ReactNode } from "react";
import { StyleSheet, type ImageStyle, type StyleProp } from "react-native";
import { Image } from "@/components/common/Image";

interface PhotoWithFallbackProps {
  readonly url: string | null | undefined;
  readonly label: string;
  readonly style: StyleProp<ImageStyle>;
  /** Shown if there is no photo, or if the photo can't be loaded. */
  readonly children: ReactNode;
}

export function PhotoWithFallback({ url, label, style, children }: PhotoWithFallbackProps) {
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

// Keep a failed photo mounted but invisible, so that `Image` can try to load it again.
const styles = StyleSheet.create({ failed: { position: "absolute", opacity: 0 } });
