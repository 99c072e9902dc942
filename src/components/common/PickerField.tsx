import { useState } from "react";
import { FlatList, StyleSheet, TouchableOpacity } from "react-native";
import { isIOS } from "@/platform/platformInfo";
import { getAnnouncedRole } from "@/platform/announcedRole";
import { ChevronDownIcon, TickIcon } from "./icons/icons";
import { PanelModal } from "./overlay/PanelModal";
import { Text } from "./Text";
import { colors } from "./tokens/colors";
import { metrics } from "./tokens/metrics";
import { minTouchHeight } from "./touchArea";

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
        accessibilityRole={getAnnouncedRole("combobox")}
        aria-label={label}
        aria-valuetext={shownText} // screen readers on iOS and Android skip texts inside a labelled view
        aria-expanded={isOpen}
        onPress={() => setIsOpen(true)}
        style={styles.field}
      >
        <Text numberOfLines={1} style={styles.text}>
          {shownText}
        </Text>
        {!isIOS && <ChevronDownIcon style={styles.chevron} />}
      </TouchableOpacity>
      <PanelModal isVisible={isOpen} isAtBottom onClose={() => setIsOpen(false)}>
        <Text accessibilityRole="header" style={styles.label}>
          {label}
        </Text>
        <PickerOptions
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

interface PickerOptionsProps {
  readonly items: readonly (Omit<PickerItem, "value"> & { readonly value: string | null })[];
  readonly selectedValue: string | null;
  readonly onSelect: (value: string | null) => void;
}

/** Lists all items, scrolled to the selected item. */
function PickerOptions({ items, selectedValue, onSelect }: PickerOptionsProps) {
  const selectedIndex = items.findIndex(({ value }) => value === selectedValue);
  const firstVisibleIndex = Math.min(selectedIndex - 2, items.length - Math.floor(visibleRowCount));
  return (
    <FlatList
      role="radiogroup"
      data={items}
      keyExtractor={({ value }) => value ?? ""}
      getItemLayout={(_items, index) => ({ length: rowHeight, offset: index * rowHeight, index })}
      initialScrollIndex={Math.max(0, firstVisibleIndex)}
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
const visibleRowCount = 7.5;

const styles = StyleSheet.create({
  field: {
    minHeight: minTouchHeight,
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
  list: { flexGrow: 0, maxHeight: visibleRowCount * rowHeight, marginBottom: -4 * gridCellSize },
  listEnd: { paddingBottom: 4 * gridCellSize },
  row: {
    height: rowHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
  },
});
