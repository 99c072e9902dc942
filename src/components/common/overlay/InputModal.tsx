import { StyleSheet } from "react-native";
import { UnderlinedInput } from "@/components/common/form/UnderlinedInput";
import { useTypedText } from "@/components/common/form/useTypedText";
import { metrics } from "@/components/common/tokens/metrics";
import { useReturnKey } from "@/platform/returnKey";
import { ModalForm, type ModalFormProps } from "./ModalForm";
import { PanelModal } from "./PanelModal";

interface InputFormProps extends Omit<ModalFormProps, "children" | "onSubmit"> {
  /** What there is to change. The field follows it until somebody types. */
  readonly storedText?: string;
  /** Whether the keyboard opens with the modal, which is the default. */
  readonly autoFocus?: boolean;
  /** Lets a long text go on over several lines. */
  readonly isMultiline?: boolean;
  readonly onChangeText?: (text: string) => void;
  readonly onSubmit: (text: string, isTyped: boolean) => void;
}

interface InputModalProps extends InputFormProps {
  readonly isVisible: boolean;
  /** Else in the middle. */
  readonly isAtBottom?: boolean;
  /** The same as a press beside the modal, if not given. */
  readonly onCancel?: () => void;
}

/** Asks for a name, at the bottom of the screen by default. Never hides itself. */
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
  const returnKey = useReturnKey(submit);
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
