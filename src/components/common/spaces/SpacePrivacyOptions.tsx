/*
 * Renders the privacy levels of a space as rows with a radio button, a name and a description. The
 * parent holds the choice: a press calls `onSetIsPrivate`, and the mark moves when the new
 * `isPrivate` comes back. The rows are returned as an array without a container, so their
 * arrangement depends on where the parent puts them.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { RadioButton } from "@/components/common/RadioButton";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18mark, i18n } from "@/i18n/i18nSetup";

/**
 * The texts are only marked for translation here. `i18n.t` translates them during rendering, so
 * they aren't fixed to the language in use when the module loads. The untranslated name also
 * serves as the React key.
 */
const options = [
  {
    isPrivate: false,
    name: i18mark("Public to team"),
    description: i18mark(
      "Space is visible to members of your team. Only people added to the space can edit it.",
    ),
  },
  {
    isPrivate: true,
    name: i18mark("Private"),
    description: i18mark("Space is private. Only people added to the space can view it and edit."),
  },
];

interface SpacePrivacyOptionsProps {
  readonly isPrivate: boolean;
  readonly isDisabled?: boolean;
  /**
   * Receives the value of the pressed option, not the opposite of the current one: pressing
   * "Private" twice passes true twice.
   */
  readonly onSetIsPrivate: (isPrivate: boolean) => void;
}

/** Lets the user choose who can see a space. */
export const SpacePrivacyOptions = ({
  isPrivate,
  isDisabled = false,
  onSetIsPrivate,
}: SpacePrivacyOptionsProps) =>
  options.map((option) => {
    // Shared by the row and its radio button, so that a tap on the texts does the same as a press
    // on the button.
    const onPress = () => onSetIsPrivate(option.isPrivate);
    return (
      // Screen readers and the Tab key skip this view, because they use the radio button inside.
      <Pressable
        key={option.name}
        accessible={false}
        tabIndex={-1}
        disabled={isDisabled}
        onPress={onPress}
        style={styles.option}
      >
        <RadioButton
          isSelected={option.isPrivate === isPrivate}
          isDisabled={isDisabled}
          label={i18n.t(option.name)}
          onPress={onPress}
        />
        <View style={styles.texts}>
          <Text style={styles.name}>{i18n.t(option.name)}</Text>
          <Text style={styles.description}>{i18n.t(option.description)}</Text>
        </View>
      </Pressable>
    );
  });

const { gridCellSize, normalFontSize, smallFontSize } = metrics;

/**
 * The texts take the width left beside the button, so that a long description wraps within the
 * row.
 */
const styles = StyleSheet.create({
  option: { flexDirection: "row", gap: 2 * gridCellSize, paddingVertical: gridCellSize },
  texts: { flex: 1 },
  name: { color: colors.darkGreyBlueColor, fontSize: normalFontSize },
  description: { color: colors.blueGreyColor, fontSize: smallFontSize },
});
