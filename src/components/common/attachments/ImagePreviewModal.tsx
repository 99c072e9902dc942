import { useState } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { isHttpUrl } from "@/client/isHttpUrl";
import { AlertText } from "@/components/common/AlertText";
import { CloseIcon } from "@/components/common/icons/icons";
import { Loader } from "@/components/common/indicators/Loader";
import { Modal } from "@/components/common/overlay/Modal";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { useSafeAreaInsets } from "@/platform/safeArea";
import { ZoomableImage } from "@/platform/zoomableImage";
import { useComponent } from "./useImagePreviewModal";

/** Shows an image over the whole app. Other views open it with the action `onOpenModal`. */
export function ImagePreviewModal() {
  const { isOpen, fileUrl = "", onCloseModal } = useComponent();
  return (
    <Modal
      isVisible={isOpen}
      backdropOpacity={0.6}
      onBackButtonPress={onCloseModal}
      style={styles.modal}
    >
      <ImagePreview key={fileUrl} fileUrl={fileUrl} onClose={onCloseModal} />
    </Modal>
  );
}

interface ImagePreviewProps {
  readonly fileUrl: string;
  readonly onClose: () => void;
}

function ImagePreview({ fileUrl, onClose }: ImagePreviewProps) {
  const { top } = useSafeAreaInsets();
  const [state, setState] = useState<"loading" | "shown" | "failed">(
    isHttpUrl(fileUrl) ? "loading" : "failed",
  );
  return (
    <View style={styles.preview}>
      {state === "failed" ? (
        <AlertText style={[styles.middle, styles.message]}>
          {i18n.t("Something went wrong. Please try again later.")}
        </AlertText>
      ) : (
        <ZoomableImage
          url={fileUrl}
          onLoad={() => setState("shown")}
          onError={() => setState("failed")}
          onSwipeDown={onClose}
        />
      )}
      <Loader isLoading={state === "loading"} containerStyles={styles.middle} />
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={i18n.t("Close")}
        onPress={() => onClose()}
        style={[styles.header, { paddingTop: top + padding }]}
      >
        <CloseIcon color={colors.whiteTwoColor} style={styles.closeIcon} />
      </TouchableOpacity>
    </View>
  );
}

const { gridCellSize } = metrics;
const padding = 3 * gridCellSize;

const styles = StyleSheet.create({
  modal: { margin: 0 },
  preview: { flex: 1, justifyContent: "center" },
  middle: { position: "absolute", alignSelf: "center", pointerEvents: "none" },
  message: {
    paddingHorizontal: padding,
    color: colors.whiteTwoColor,
    fontSize: metrics.mediumFontSize,
    textAlign: "center",
  },
  header: { position: "absolute", top: 0, left: 0, right: 0, alignItems: "flex-end", padding },
  closeIcon: { width: 4 * gridCellSize, height: 4 * gridCellSize },
});
