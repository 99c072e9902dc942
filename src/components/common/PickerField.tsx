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
  /** Describes what the user selects, such as "Space". */
  readonly label: string;
  readonly items: readonly PickerItem[];
  readonly selectedValue: string | null | undefined;
  /** Shown while no item is selected, in the field and as the first item of the list. */
  readonly placeholder?: string;
  readonly onSelect: (value: string) => void;
}

/** Shows the selected item. A press opens a list of all items. */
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
        aria-valuetext={shownText} // screen readers on iOS and Android skip texts inside a labelled view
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

/** Lists all items. The list opens at the selected item. */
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
/** Number of visible rows. The last row is cut in half, to show that the list can be scrolled. */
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
  /** The negative margin extends the list to the bottom edge of the panel. */
  list: { flexGrow: 0, maxHeight: rowsInSight * rowHeight, marginBottom: -4 * gridCellSize },
  listEnd: { paddingBottom: 4 * gridCellSize },
  row: {
    height: rowHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
  },
});
