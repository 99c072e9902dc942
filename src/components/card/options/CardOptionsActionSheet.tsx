import { StyleSheet, View } from "react-native";
import { EyeIcon, TrashIcon } from "@/components/common/icons/icons";
import { ActionSheet } from "@/components/common/overlay/ActionSheet";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { useArchiveCard, useCardFollowing, useCardOptionsVisibility } from "./useCardOptions";

/** Options of a card on iOS. A button in the header opens them. */
export function CardOptionsActionSheet({ taskId }: { readonly taskId: string }) {
  const { isVisible, onChangeVisibility } = useCardOptionsVisibility();
  const archive = useArchiveCard(taskId);
  const { isFollowingSpace, isFollowingList, isFollowingCard, onFollow, onUnfollow } =
    useCardFollowing(taskId);
  const isFollowingAll = isFollowingSpace || isFollowingList;
  const followColor = isFollowingAll ? colors.blueGreyColor : colors.brightBlueColor;

  const getFollowText = () => {
    if (isFollowingSpace) return "Following space";
    if (isFollowingList) return "Following list";
    return isFollowingCard ? "Unfollow card" : "Follow card";
  };
  const options = [
    {
      text: "Archive card",
      icon: <TrashIcon color={colors.brightBlueColor} style={iconSize} />,
      color: colors.brightBlueColor,
      onSelect: archive,
    },
    {
      text: getFollowText(),
      icon: <EyeIcon svgProps={iconSize} currentColor={followColor} />,
      color: followColor,
      isDisabled: isFollowingAll,
      onSelect: isFollowingCard ? onUnfollow : onFollow,
    },
  ];
  return (
    <ActionSheet
      isVisible={isVisible}
      title={<Text style={styles.title}>{i18n.t("Card options")}</Text>}
      options={options.map(({ text, icon, color }) => (
        <View key={text} style={styles.option}>
          {icon}
          <Text style={[styles.text, { color }]}>{i18n.t(text)}</Text>
        </View>
      ))}
      disabledIndexes={options.flatMap(({ isDisabled }, index) => (isDisabled ? index : []))}
      onSelectOption={(index) => {
        options[index]?.onSelect();
        onChangeVisibility(false);
      }}
      onClose={() => onChangeVisibility(false)}
    />
  );
}

const { gridCellSize } = metrics;
const iconSize = { width: 3 * gridCellSize, height: 3 * gridCellSize };

const styles = StyleSheet.create({
  title: { color: colors.blueGreyColor },
  option: { flexDirection: "row", alignItems: "center", gap: 2 * gridCellSize },
  text: { flexShrink: 1, fontSize: metrics.largeFontSize },
});
