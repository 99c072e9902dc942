import { StyleSheet, View } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { filesSelectors } from "@/models/chat/files/selectors";
import { isIOS } from "@/platform/platformInfo";
import { useSelector } from "@/store/views";

interface UploadProgressBarProps {
  /** Read by screen readers. The name is not visible. */
  readonly fileName: string;
}

/** Progress bar for the current file upload. It covers the top of a screen's content. */
export function UploadProgressBar({ fileName }: UploadProgressBarProps) {
  const progress = useSelector(filesSelectors.selectFileUploadProgress);
  return (
    <View style={styles.strip}>
      <View
        role="progressbar"
        aria-label={i18n.t("Uploading a file: ") + fileName}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={progress}
        style={styles.bar}
      >
        <View style={[styles.filled, { width: `${progress}%` }]} />
      </View>
    </View>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  strip: {
    position: "absolute",
    zIndex: 1,
    top: (isIOS ? 9 : 12) * gridCellSize,
    left: 0,
    right: 0,
    height: 2 * gridCellSize,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  },
  bar: {
    width: "95%",
    height: gridCellSize + 1,
    overflow: "hidden",
    borderWidth: 1,
    borderColor: colors.wisteriaColor,
    borderRadius: gridCellSize,
    backgroundColor: colors.whiteTwoColor,
  },
  filled: { flex: 1, backgroundColor: colors.wisteriaColor },
});
