import { useState, type ReactNode } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import {
  ArrowRightIcon,
  CopyIcon,
  MoreVerticalIcon,
  PlusSvgIcon,
  TrashIcon,
} from "@/components/common/icons/icons";
import { PopoverMenu } from "@/components/common/overlay/PopoverMenu";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";
import { FollowListSwitch } from "./FollowListSwitch";
import { ListOption } from "./ListOption";

interface ListOptionsProps {
  readonly listId: string;
  readonly listOptions?: readonly ListOption[];
  readonly onSelectOption: (option: ListOption) => void;
}

/** Button in the header of a list, and the menu that it opens. */
export function ListOptions({ listId, listOptions = [], onSelectOption }: ListOptionsProps) {
  const [isListOptionsOpen, setIsListOptionsOpen] = useState(false);
  return (
    <PopoverMenu
      anchor={
        <TouchableOpacity
          accessibilityRole="button"
          aria-label="More Options"
          hitSlop={getHitSlop(buttonSize)}
          onPress={() => setIsListOptionsOpen(true)}
          style={styles.button}
        >
          <MoreVerticalIcon svgProps={{ width: 4, height: 18 }} currentColor={blueGreyColor} />
        </TouchableOpacity>
      }
      isVisible={isListOptionsOpen}
      header={<Text style={styles.header}>More Options</Text>}
      items={listOptions.filter((option) => option !== ListOption.FOLLOW_LIST)}
      renderItem={(option) => (
        <View style={styles.item}>
          {iconByOption[option]}
          <Text style={styles.label}>{option}</Text>
        </View>
      )}
      footer={listOptions.includes(ListOption.FOLLOW_LIST) && <FollowListSwitch listId={listId} />}
      onPressItem={(option) => {
        setIsListOptionsOpen(false);
        onSelectOption(option);
      }}
      onClose={() => setIsListOptionsOpen(false)}
    />
  );
}

const { gridCellSize } = metrics;
const { blueGreyColor } = colors;
const buttonSize = 8 * gridCellSize;
const iconSize = { width: 3 * gridCellSize, height: 3 * gridCellSize };
const arrowIcon = <ArrowRightIcon svgProps={iconSize} currentColor={blueGreyColor} />;

const iconByOption: Readonly<Partial<Record<ListOption, ReactNode>>> = {
  "Add card": <PlusSvgIcon svgProps={iconSize} currentColor={blueGreyColor} />,
  "Move list": arrowIcon,
  "Copy list": <CopyIcon color={blueGreyColor} style={iconSize} />,
  "Move all cards in this list": arrowIcon,
  "Archive list": <TrashIcon color={blueGreyColor} style={iconSize} />,
};

const styles = StyleSheet.create({
  button: {
    width: buttonSize,
    height: buttonSize,
    alignItems: "center",
    justifyContent: "center",
  },
  header: {
    padding: 2 * gridCellSize,
    borderBottomWidth: 1,
    borderBottomColor: colors.silverColor,
    color: colors.darkTwoColor,
    textAlign: "center",
  },
  item: { flexDirection: "row", alignItems: "center", gap: 2 * gridCellSize },
  label: { flexShrink: 1, color: blueGreyColor },
});
