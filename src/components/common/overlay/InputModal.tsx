import { StyleSheet } from "react-native";
import { UnderlinedInput } from "@/components/common/form/UnderlinedInput";
import { useTypedText } from "@/components/common/form/useTypedText";
import { metrics } from "@/components/common/tokens/metrics";
import { useReturnKeyProps } from "@/platform/returnKey";
import { ModalForm, type ModalFormProps } from "./ModalForm";
import { PanelModal } from "./PanelModal";

interface InputFormProps extends Omit<ModalFormProps, "children" | "onSubmit"> {
  /** Text to edit. If it changes before the user types, the field shows the new text. */
  readonly storedText?: string;
  /** Whether the keyboard opens with the modal. Defaults to true. */
  readonly autoFocus?: boolean;
  readonly isMultiline?: boolean;
  readonly onChangeText?: (text: string) => void;
  readonly onSubmit: (text: string, isTyped: boolean) => void;
}

interface InputModalProps extends InputFormProps {
  readonly isVisible: boolean;
  /** Whether to show the modal at the bottom of the screen instead of in the middle. */
  readonly isAtBottom?: boolean;
  /** Called by the "CANCEL" button. Defaults to `onClose`. */
  readonly onCancel?: () => void;
}

/** Modal with a text field for a name. Stays open until `isVisible` is false. */
export const InputModal = ({
  isVisible,
  isAtBottom = true,
  onClose,
  onCancel = onClose,
  ...form
}: InputModalProps) => (
  <PanelModal isVisible={isVisible} isAtBottom={isAtBottom} onClose={onClose}>
    <InputForm {...form} onClose={onCancel} />
  </PanelModal>
);

function InputForm({
  storedText = "",
  autoFocus = true,
  isMultiline = false,
  onChangeText,
  onSubmit,
  ...form
}: InputFormProps) {
  const { readText, isTyped, inputProps } = useTypedText({ storedText });
  const submit = (text: string) => onSubmit(text, isTyped);
  const returnKey = useReturnKeyProps(submit);
  return (
    <ModalForm {...form} onSubmit={() => submit(readText())}>
      <UnderlinedInput
        aria-label="name"
        placeholder="name"
        autoFocus={autoFocus}
        color={form.color}
        {...inputProps}
        onChangeText={(newText) => {
          inputProps.onChangeText(newText);
          onChangeText?.(newText);
        }}
        multiline={isMultiline}
        blurOnSubmit
        {...returnKey}
        style={styles.input}
      />
    </ModalForm>
  );
}

const styles = StyleSheet.create({ input: { maxHeight: 21 * metrics.gridCellSize } });
