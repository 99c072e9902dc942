import { useState } from "react";
import { FlatList, StyleSheet, TouchableOpacity } from "react-native";
import { isIPhone } from "@/platform/platformInfo";
import { spokenRole } from "@/platform/spokenRole";
import { ChevronDownIcon, TickIcon } from "./icons/icons";
import { PanelModal } from "./overlay/PanelModal";
import { Text } from "./Text";
import { colors } from "./tokens/colors";
import { metrics } from "./tokens/metrics";
import { touchHeight } from "./touch";

export interface PickerItem {
  readonly label: string;
  readonly value: string;
}

interface PickerFieldProps {
  /** What there is to pick. */
  readonly label: string;
  readonly items: readonly PickerItem[];
  readonly selectedValue: string | null | undefined;
  /** Stands for none of the items, and among them, until one is selected. */
  readonly placeholder?: string;
  readonly onSelect: (value: string) => void;
}

/** Shows the selected item. A press opens a list of them all. */
export function PickerField({
  label,
  items,
  selectedValue,
  placeholder,
  onSelect,
}: PickerFieldProps) {
  const [isOpen, setIsOpen] = useState(false);
  const selected = items.find(({ value }) => value === selectedValue);
  const none = placeholder !== undefined && !selected ? { label: placeholder, value: null } : null;
  const shownText = (selected ?? none)?.label;
  return (
    <>
      <TouchableOpacity
        accessibilityRole={spokenRole("combobox")}
        aria-label={label}
        aria-valuetext={shownText} // a phone reads no text within what has a label
        aria-expanded={isOpen}
        onPress={() => setIsOpen(true)}
        style={styles.field}
      >
        <Text numberOfLines={1} style={styles.text}>
          {shownText}
        </Text>
        {!isIPhone && <ChevronDownIcon style={styles.chevron} />}
      </TouchableOpacity>
      <PanelModal isVisible={isOpen} isAtBottom onClose={() => setIsOpen(false)}>
        <Text accessibilityRole="header" style={styles.label}>
          {label}
        </Text>
        <Choices
          items={none ? [none, ...items] : items}
          selectedValue={selected?.value ?? null}
          onSelect={(value) => {
            setIsOpen(false);
            if (value !== null) onSelect(value);
          }}
        />
      </PanelModal>
    </>
  );
}

interface ChoicesProps {
  readonly items: readonly (Omit<PickerItem, "value"> & { readonly value: string | null })[];
  readonly selectedValue: string | null;
  readonly onSelect: (value: string | null) => void;
}

/** Opens with the selected item in sight. */
function Choices({ items, selectedValue, onSelect }: ChoicesProps) {
  const selectedPlace = items.findIndex(({ value }) => value === selectedValue);
  const firstPlace = Math.min(selectedPlace - 2, items.length - Math.floor(rowsInSight));
  return (
    <FlatList
      role="radiogroup"
      data={items}
      keyExtractor={({ value }) => value ?? ""}
      getItemLayout={(_items, index) => ({ length: rowHeight, offset: index * rowHeight, index })}
      initialScrollIndex={Math.max(0, firstPlace)}
      renderItem={({ item: { label, value } }) => (
        <TouchableOpacity
          accessibilityRole="radio"
          aria-checked={value === selectedValue}
          onPress={() => onSelect(value)}
          style={styles.row}
        >
          <Text numberOfLines={1} style={styles.text}>
            {label}
          </Text>
          {value === selectedValue && <TickIcon color={colors.wisteriaColor} />}
        </TouchableOpacity>
      )}
      style={styles.list}
      contentContainerStyle={styles.listEnd}
    />
  );
}

const { gridCellSize, mediumFontSize } = metrics;
const rowHeight = 10 * gridCellSize;
/** Half a row says that there are more. */
const rowsInSight = 7.5;

const styles = StyleSheet.create({
  field: {
    minHeight: touchHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
    paddingHorizontal: 2 * gridCellSize,
    borderWidth: 1,
    borderColor: colors.silverColor,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  text: { flex: 1, color: colors.darkTwoColor, fontSize: mediumFontSize },
  chevron: { width: 15, height: 10 },
  label: { marginBottom: 2 * gridCellSize, color: colors.blueGreyColor, fontSize: mediumFontSize },
  /** Reaches through the panel's own space to its bottom edge. */
  list: { flexGrow: 0, maxHeight: rowsInSight * rowHeight, marginBottom: -4 * gridCellSize },
  listEnd: { paddingBottom: 4 * gridCellSize },
  row: {
    height: rowHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
  },
});
