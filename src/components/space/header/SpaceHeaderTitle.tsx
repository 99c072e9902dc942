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

/** Names the space or conversation that is open, or in which the open card lies. */
export const SpaceHeaderTitle = withSpaceHeaderTitleData(SpaceHeaderTitleView);

export function SpaceHeaderTitleView({
  spaceName,
  conversationId,
  conversationWithUserId,
}: SpaceHeaderTitleViewProps) {
  const { width } = useWindowDimensions();
  // The bar has one height, however large the phone's texts are.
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
