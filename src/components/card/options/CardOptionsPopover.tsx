import { StyleSheet, TouchableOpacity, View } from "react-native";
import { MoreVerticalIcon, TrashIcon } from "@/components/common/icons/icons";
import { PopoverMenu } from "@/components/common/overlay/PopoverMenu";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { FollowCardSwitch } from "./FollowCardSwitch";
import { useArchiveCard, useCardOptionsVisibility } from "./useCardOptions";

/** Options of a card on Android: a button next to the card's tabs, and the menu that it opens. */
export function CardOptionsPopover({ taskId }: { readonly taskId: string }) {
  const { isVisible, onChangeVisibility } = useCardOptionsVisibility();
  const archive = useArchiveCard(taskId);
  return (
    <PopoverMenu
      anchor={
        <TouchableOpacity
          accessibilityRole="button"
          aria-label={i18n.t("Card options")}
          onPress={() => onChangeVisibility(true)}
          style={styles.button}
        >
          <MoreVerticalIcon svgProps={buttonIconSize} currentColor={blueGreyColor} />
        </TouchableOpacity>
      }
      isVisible={isVisible}
      header={<Text style={styles.header}>{i18n.t("Card options")}</Text>}
      items={[{ text: i18n.t("Archive card"), Icon: TrashIcon, onSelect: archive }]}
      renderItem={({ text, Icon }) => (
        <View style={styles.item}>
          <Icon color={blueGreyColor} style={styles.icon} />
          <Text style={styles.label}>{text}</Text>
        </View>
      )}
      footer={<FollowCardSwitch taskId={taskId} />}
      onPressItem={({ onSelect }) => {
        onChangeVisibility(false);
        onSelect();
      }}
      onClose={() => onChangeVisibility(false)}
    />
  );
}

const { gridCellSize } = metrics;
const { blueGreyColor } = colors;
const buttonIconSize = { width: 3 * gridCellSize, height: 4 * gridCellSize };

const styles = StyleSheet.create({
  button: {
    width: 10 * gridCellSize,
    height: 10 * gridCellSize,
    alignItems: "center",
    justifyContent: "center",
  },
  header: {
    marginHorizontal: 2 * gridCellSize,
    paddingVertical: 2 * gridCellSize,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: blueGreyColor,
    color: blueGreyColor,
    textAlign: "center",
  },
  item: { flexDirection: "row", alignItems: "center", gap: gridCellSize },
  icon: { width: 3 * gridCellSize, height: 3 * gridCellSize },
  label: { width: 25 * gridCellSize, color: blueGreyColor },
});
