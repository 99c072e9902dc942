import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { EyeIcon, TrashIcon } from "@/components/common/icons/icons";
import { ActionSheet } from "@/components/common/overlay/ActionSheet";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { CardOption } from "./CardOption";
import { useCardArchiving, useCardFollowing, useCardOptionsVisibility } from "./useCardOptions";

/** What the button in the header of an iPhone opens. */
export function CardOptionsActionSheet({ taskId }: { readonly taskId: string }) {
  const { isVisible, onChangeVisibility } = useCardOptionsVisibility();
  const archive = useCardArchiving(taskId);
  const { isFollowingSpace, isFollowingList, isFollowingCard, onFollow, onUnfollow } =
    useCardFollowing(taskId);
  const isFollowingAll = isFollowingSpace || isFollowingList;
  const followColor = isFollowingAll ? colors.blueGreyColor : colors.brightBlueColor;

  const getFollowLabel = () => {
    if (isFollowingSpace) return "Following space";
    if (isFollowingList) return "Following list";
    return isFollowingCard ? "Unfollow card" : CardOption.FOLLOW_CARD;
  };
  const choose: Readonly<Record<CardOption, () => void>> = {
    "Archive card": archive,
    "Follow card": isFollowingCard ? onUnfollow : onFollow,
  };
  return (
    <ActionSheet
      isVisible={isVisible}
      title={i18n.t("Card options")}
      options={[
        <Option
          key="archive"
          icon={<TrashIcon color={colors.brightBlueColor} style={iconSize} />}
          label={CardOption.ARCHIVE_CARD}
        />,
        <Option
          key="follow"
          icon={<EyeIcon svgProps={iconSize} currentColor={followColor} />}
          label={getFollowLabel()}
          color={followColor}
        />,
      ]}
      disabledIndexes={isFollowingAll ? [options.indexOf(CardOption.FOLLOW_CARD)] : []}
      onSelectOption={(index) => {
        const option = options[index];
        if (option) choose[option]();
        onChangeVisibility(false);
      }}
      onClose={() => onChangeVisibility(false)}
    />
  );
}

/** In the order of the sheet's rows. */
const options = Object.values(CardOption);

interface OptionProps {
  readonly icon: ReactNode;
  readonly label: string;
  readonly color?: string;
}

const Option = ({ icon, label, color = colors.brightBlueColor }: OptionProps) => (
  <View style={styles.option}>
    {icon}
    <Text style={[styles.label, { color }]}>{i18n.t(label)}</Text>
  </View>
);

const { gridCellSize } = metrics;
const iconSize = { width: 3 * gridCellSize, height: 3 * gridCellSize };

const styles = StyleSheet.create({
  option: { flexDirection: "row", alignItems: "center", gap: 2 * gridCellSize },
  label: { fontSize: metrics.largeFontSize },
});
