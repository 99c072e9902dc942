import { StyleSheet, useWindowDimensions } from "react-native";
import { ConversationName } from "@/components/common/conversations/ConversationName";
import { UserName } from "@/components/common/people/UserName";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import {
  withSpaceHeaderTitleData,
  type SpaceHeaderTitleViewProps,
} from "./withSpaceHeaderTitleData";

/** Shows the name of the open space or conversation, or of the space of the open card. */
export const SpaceHeaderTitle = withSpaceHeaderTitleData(SpaceHeaderTitleView);

export function SpaceHeaderTitleView({
  spaceName,
  conversationId,
  conversationWithUserId,
}: SpaceHeaderTitleViewProps) {
  const { width } = useWindowDimensions();
  // Ignore the font size set on the device, because the header has a fixed height.
  const text = {
    allowFontScaling: false,
    style: [styles.titleText, { width: width - 24 * gridCellSize }],
  };
  if (conversationId) {
    return <ConversationName conversationId={conversationId} {...text} />;
  }
  if (conversationWithUserId) {
    return (
      <UserName userId={conversationWithUserId} shouldAddYouInParenthesesIfCurrent {...text} />
    );
  }
  return (
    <Text numberOfLines={2} {...text}>
      {spaceName ?? i18n.t("Space name not set")}
    </Text>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  titleText: {
    paddingRight: 4 * gridCellSize,
    color: colors.whiteTwoColor,
    fontSize: metrics.largeFontSize,
  },
});
