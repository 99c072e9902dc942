import { memo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { DeleteButton } from "@/components/card/DeleteButton";
import { useTypedText } from "@/components/common/form/useTypedText";
import { Checkbox } from "@/components/common/indicators/Checkbox";
import { DeleteConfirmationModal } from "@/components/common/overlay/DeleteConfirmationModal";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { checklistsActions } from "@/models/cards/checklists/actions";
import { checklistsSelectors } from "@/models/cards/checklists/selectors";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { autoGrowStyle } from "@/platform/autoGrowStyle";
import { TextInput } from "@/platform/textInput";
import { useDispatch, useSelector } from "@/store/views";

interface ChecklistItemRowProps {
  readonly taskId: string;
  readonly checklistItemId: string;
}

export const ChecklistItemRow = memo(function ChecklistItemRow(props: ChecklistItemRowProps) {
  const { name, inputProps, isChecked, color, onToggle, onDelete } = useChecklistItem(props);
  const [isInputFocused, setIsInputFocused] = useState(false);
  const [isConfirmDeleteModalOpen, setIsConfirmDeleteModalOpen] = useState(false);
  return (
    <View style={styles.row}>
      <Checkbox label={name} isChecked={isChecked} color={color} onPress={onToggle} />
      <TextInput
        aria-label={i18n.t("Checklist item")}
        {...inputProps}
        onFocus={() => setIsInputFocused(true)}
        onBlur={() => {
          inputProps.onBlur();
          setIsInputFocused(false);
        }}
        multiline
        style={[styles.input, autoGrowStyle, isInputFocused && styles.focusedInput]}
      />
      <DeleteButton
        label={`${i18n.t("Delete checklist item")}: ${name}`}
        onPress={() => setIsConfirmDeleteModalOpen(true)}
      />
      <DeleteConfirmationModal
        isVisible={isConfirmDeleteModalOpen}
        title={i18n.t("Delete checklist item")}
        description={i18n.t(
          "Are you sure you want to delete this checklist item? This cannot be undone.",
        )}
        onClose={() => setIsConfirmDeleteModalOpen(false)}
        // The modal needs no closing, because deleting the item unmounts this row and the modal.
        onDelete={onDelete}
      />
    </View>
  );
});

function useChecklistItem({ taskId, checklistItemId }: ChecklistItemRowProps) {
  const dispatch = useDispatch();
  const item = { checklistItemId };
  const isChecked = useSelector((state) =>
    checklistsSelectors.selectChecklistItemIsChecked(state, item),
  );
  const { text, inputProps } = useTypedText({
    objectId: checklistItemId,
    storedText: useSelector((state) => checklistsSelectors.selectChecklistItemText(state, item)),
    onSave: (name) =>
      dispatch(checklistsActions.onChangeChecklistItemText(checklistItemId, name, taskId, true)),
  });
  return {
    name: text,
    inputProps,
    isChecked,
    color: useSelector((state) => tasksSelectors.selectTaskColor(state, { taskId })),
    onToggle: () =>
      dispatch(
        checklistsActions.onChangeChecklistItemData(
          checklistItemId,
          { isChecked: !isChecked },
          taskId,
        ),
      ),
    onDelete: () => dispatch(checklistsActions.onRemoveItemFromChecklist(taskId, checklistItemId)),
  };
}

const { defaultBorderRadius, gridCellSize } = metrics;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", marginBottom: 2 * gridCellSize },
  input: {
    flex: 1,
    marginLeft: 2 * gridCellSize,
    paddingHorizontal: 2 * gridCellSize,
    paddingVertical: gridCellSize,
    borderWidth: 1,
    borderColor: "transparent",
    borderRadius: defaultBorderRadius,
    color: colors.darkTwoColor,
    fontFamily: metrics.defaultFontFamily,
    fontSize: metrics.normalFontSize,
  },
  focusedInput: { borderColor: colors.silverColor },
});
