import { memo, useMemo, useState } from "react";
import { FlatList, Pressable, StyleSheet, useWindowDimensions, View } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { i18n } from "@/i18n/i18nSetup";
import type { Emoji, EmojiCategory } from "@/models/chat/emoji/emojiTable";
import { getEmojisToRender } from "@/models/chat/emoji/getEmojisToRender";
import { getAnnouncedRole } from "@/platform/announcedRole";
import { TextInput } from "@/platform/textInput";
import { EmojiCategoryIcons } from "./EmojiCategoryIcons";
import { EmojiSpriteCell } from "./EmojiSpriteCell";

interface Category {
  readonly name: EmojiCategory;
  readonly symbol: keyof typeof EmojiCategoryIcons;
}

const categories: readonly Category[] = [
  { name: "Smileys & People", symbol: "People" },
  { name: "Animals & Nature", symbol: "Nature" },
  { name: "Food & Drink", symbol: "Foods" },
  { name: "Activities", symbol: "Activity" },
  { name: "Travel & Places", symbol: "Places" },
  { name: "Objects", symbol: "Objects" },
  { name: "Symbols", symbol: "Symbols" },
  { name: "Flags", symbol: "Flags" },
];

interface EmojiPickerProps {
  /** Called with the code of the emoji, such as ":smile:". */
  readonly onChooseEmoji?: (emojiCode: string) => void;
}

/** Shows the emojis of a category, or all emojis whose names match a search. */
export function EmojiPicker({ onChooseEmoji = doNothing }: EmojiPickerProps) {
  const [activeCategory, setActiveCategory] = useState<EmojiCategory>("Smileys & People");
  const [text, setText] = useState("");
  const emojis = useMemo(() => getEmojisToRender(text, activeCategory), [text, activeCategory]);
  const { width } = useWindowDimensions();
  const numberOfColumns = Math.max(1, Math.floor(width / emojiCellSize));
  return (
    <View style={styles.picker}>
      <View accessibilityRole="tablist" style={styles.categories}>
        {categories.map((category) => (
          <CategoryButton
            key={category.name}
            {...category}
            isActive={category.name === activeCategory}
            onPress={() => setActiveCategory(category.name)}
          />
        ))}
      </View>
      <TextInput
        aria-label={i18n.t("Search")}
        placeholder={i18n.t("Search")}
        placeholderTextColor={colors.grayColor}
        autoCapitalize="none"
        autoCorrect={false}
        onChangeText={setText}
        style={styles.search}
      />
      <FlatList
        // React Native does not allow a list to change its number of columns. So create a new list.
        key={numberOfColumns}
        data={emojis}
        numColumns={numberOfColumns}
        keyExtractor={({ short_name }) => short_name}
        renderItem={({ item }) => <EmojiButton emoji={item} onChooseEmoji={onChooseEmoji} />}
        getItemLayout={(_emojis, index) => ({
          length: emojiCellSize,
          offset: index * emojiCellSize,
          index,
        })}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={{ paddingHorizontal: (width - numberOfColumns * emojiCellSize) / 2 }}
      />
    </View>
  );
}

interface CategoryButtonProps extends Category {
  readonly isActive: boolean;
  readonly onPress: () => void;
}

function CategoryButton({ name, symbol, isActive, onPress }: CategoryButtonProps) {
  const Icon = EmojiCategoryIcons[symbol];
  return (
    <Pressable
      accessibilityRole={getAnnouncedRole("tab")}
      aria-label={name}
      aria-selected={isActive}
      onPress={onPress}
      style={styles.category}
    >
      <Icon color={isActive ? colors.amethystColor : colors.grayColor} />
    </Pressable>
  );
}

interface EmojiButtonProps {
  readonly emoji: Emoji;
  readonly onChooseEmoji: (emojiCode: string) => void;
}

const EmojiButton = memo(
  ({ emoji: { short_name, sheet_x, sheet_y }, onChooseEmoji }: EmojiButtonProps) => (
    <Pressable
      accessibilityRole="button"
      aria-label={short_name}
      hitSlop={metrics.gridCellSize}
      onPress={() => onChooseEmoji(`:${short_name}:`)}
      style={styles.emoji}
    >
      <EmojiSpriteCell sheetX={sheet_x} sheetY={sheet_y} emojiSize={emojiSize} />
    </Pressable>
  ),
);

const emojiSize = 8 * metrics.gridCellSize;
const emojiCellSize = emojiSize + 2 * metrics.gridCellSize;

const styles = StyleSheet.create({
  picker: { flex: 1, width: "100%" },
  categories: {
    flexDirection: "row",
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.altoColor,
  },
  category: { flex: 1, height: minTouchHeight, alignItems: "center", justifyContent: "center" },
  search: {
    minHeight: minTouchHeight,
    flexShrink: 0,
    margin: 2 * metrics.gridCellSize,
    padding: 2 * metrics.gridCellSize,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.altoColor,
    borderRadius: metrics.defaultBorderRadius,
    fontFamily: metrics.defaultFontFamily,
    fontSize: metrics.mediumFontSize,
  },
  list: { flex: 1 },
  emoji: { margin: metrics.gridCellSize },
});
