import { StyleSheet, View } from "react-native";
import { Button } from "@/components/common/Button";
import { FieldLabel, LabelledInput } from "@/components/common/form/LabelledInput";
import { PickerField } from "@/components/common/PickerField";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { KeyboardScrollView } from "@/platform/keyboard";
import { useMessageConversion, type ConversionProps } from "./useMessageConversion";

/** Form that converts a message to a card. The user chooses the card's space, list and name. */
export function ConvertMessageToCardScreen(props: ConversionProps) {
  const { spaces, spaceId, lists, listId, cardNameInput, ...actions } = useMessageConversion(props);
  return (
    <KeyboardScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.screen}
      contentContainerStyle={styles.form}
    >
      <FieldLabel>{i18n.t("Space")}</FieldLabel>
      <PickerField
        label={i18n.t("Space")}
        items={spaces}
        selectedValue={spaceId}
        onSelect={actions.onSelectSpace}
      />
      <FieldLabel>{i18n.t("List")}</FieldLabel>
      <PickerField
        label={i18n.t("List")}
        items={lists}
        selectedValue={listId}
        placeholder={i18n.t("New list")}
        onSelect={actions.onSelectList}
      />
      <LabelledInput label={i18n.t("Card name")} multiline {...cardNameInput} />
      <View style={styles.buttons}>
        <TextButton text={i18n.t("Cancel")} style={styles.cancel} onPress={actions.onCancel} />
        <Button text={i18n.t("Convert")} onPress={actions.onConvert} />
      </View>
    </KeyboardScrollView>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  screen: { flex: 1, width: "100%", backgroundColor: colors.whiteTwoColor },
  form: { paddingHorizontal: 4 * gridCellSize, paddingBottom: 4 * gridCellSize },
  buttons: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: 4 * gridCellSize,
    marginTop: 4 * gridCellSize,
  },
  cancel: { color: colors.blueGreyColor, fontSize: metrics.mediumFontSize },
});
