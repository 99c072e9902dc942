import { ScrollView, StyleSheet, View } from "react-native";
import { SettingsDivider } from "@/components/common/settings/SettingsDivider";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { ChoiceRow } from "./ChoiceRow";

interface SpaceColorListProps {
  readonly selectedColor: string;
  readonly colorsWithNames: readonly { readonly color: string; readonly name: string }[];
  readonly isProjectEditable?: boolean;
  readonly onChangeSpaceColor: (color: string) => void;
}

export const SpaceColorList = ({
  selectedColor,
  colorsWithNames,
  isProjectEditable = true,
  onChangeSpaceColor,
}: SpaceColorListProps) => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.list}>
    <SettingsDivider fullWidth />
    {colorsWithNames.map(({ color, name }) => (
      <ChoiceRow
        key={color}
        isSelected={color === selectedColor}
        isProjectEditable={isProjectEditable}
        onPress={() => onChangeSpaceColor(color)}
      >
        <View style={[styles.color, { backgroundColor: color }]} />
        <Text style={styles.name}>{name}</Text>
      </ChoiceRow>
    ))}
  </ScrollView>
);

const { gridCellSize, mediumFontSize, smallBorderRadius } = metrics;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.iOSSettingsBackground },
  list: { paddingVertical: 5 * gridCellSize },
  color: { width: 4 * gridCellSize, height: 4 * gridCellSize, borderRadius: smallBorderRadius },
  name: {
    flex: 1,
    marginLeft: 6 * gridCellSize,
    color: colors.blackColor,
    fontSize: mediumFontSize,
  },
});
