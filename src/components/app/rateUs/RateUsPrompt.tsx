import type { ReactNode } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { SendIcon } from "@/components/common/icons/icons";
import { Modal } from "@/components/common/overlay/Modal";
import { AppImage } from "@/components/common/AppImage";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { mascotSize } from "@/components/common/tokens/mascotSize";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";
import { isIOS } from "@/platform/platformInfo";
import { withRateUsPrompt, type RateUsPromptProps } from "./withRateUsPrompt";

export const RateUsPromptView = ({
  isVisible = false,
  onClose = doNothing,
  onRate,
  onSendFeedback = doNothing,
}: RateUsPromptProps) => (
  <Modal isVisible={isVisible} onBackdropPress={onClose}>
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        Loving this App?
      </Text>
      <Text style={styles.text}>Or maybe have some thoughts to share?</Text>
      <AppImage name={imageAssets.CHARACTER_8} style={styles.mascot} />
      <View style={styles.buttons}>
        <AnswerButton text="Tell us!" color={colors.wisteriaColor} onPress={onSendFeedback}>
          <SendIcon style={styles.icon} />
        </AnswerButton>
        {onRate && (
          <AnswerButton text="Rate us!" color={colors.darkTwoColor} onPress={onRate}>
            {!isIOS && <AppImage name={imageAssets.GOOGLE_PLAY} style={styles.icon} />}
          </AnswerButton>
        )}
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        hitSlop={getHitSlop(laterButtonHeight)}
        onPress={onClose}
        style={styles.later}
      >
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.laterText}>
          Remind me later
        </Text>
      </TouchableOpacity>
    </View>
  </Modal>
);

export const RateUsPrompt = withRateUsPrompt(RateUsPromptView);

interface AnswerButtonProps {
  readonly text: string;
  readonly color: string;
  readonly onPress: () => void;
  readonly children: ReactNode;
}

const AnswerButton = ({ text, color, onPress, children }: AnswerButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={[styles.button, { backgroundColor: color }]}
  >
    {children}
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.buttonText}>
      {text}
    </Text>
  </TouchableOpacity>
);

const { gridCellSize } = metrics;
const laterButtonHeight = 6 * gridCellSize;

const styles = StyleSheet.create({
  card: {
    alignItems: "center",
    padding: 4 * gridCellSize,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  title: {
    color: colors.blueGreyColor,
    fontFamily: metrics.fontFamilyFour,
    fontSize: metrics.largerFontSize,
    textAlign: "center",
  },
  text: {
    marginTop: gridCellSize,
    color: colors.blueGreyColor,
    fontFamily: metrics.fontFamilyFour,
    fontSize: metrics.mediumFontSize,
    textAlign: "center",
  },
  mascot: { width: mascotSize, height: mascotSize, marginVertical: 3 * gridCellSize },
  buttons: {
    height: 10 * gridCellSize,
    alignSelf: "stretch",
    flexDirection: "row",
    gap: 2 * gridCellSize,
  },
  button: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: gridCellSize,
    paddingHorizontal: gridCellSize,
    borderRadius: metrics.largeBorderRadius,
  },
  icon: { width: 6 * gridCellSize, height: 6 * gridCellSize },
  buttonText: {
    flexShrink: 1,
    color: colors.whiteTwoColor,
    fontFamily: metrics.fontFamilyFour,
    fontSize: metrics.headingFontSize,
  },
  later: {
    width: 30 * gridCellSize,
    height: laterButtonHeight,
    alignItems: "center",
    justifyContent: "center",
    marginTop: 4 * gridCellSize,
    paddingHorizontal: 2 * gridCellSize,
    borderWidth: 1,
    borderColor: colors.cloudyBlueColor,
    borderRadius: metrics.largeBorderRadius,
  },
  laterText: { color: colors.cloudyBlueColor },
});
