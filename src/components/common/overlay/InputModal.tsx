import { useState } from "react";
import { StyleSheet } from "react-native";
import { UnderlinedInput } from "@/components/common/form/UnderlinedInput";
import { metrics } from "@/components/common/tokens/metrics";
import { ModalForm, type ModalFormProps } from "./ModalForm";
import { PanelModal } from "./PanelModal";

interface InputFormProps extends Omit<ModalFormProps, "children" | "onSubmit"> {
  /** What there is to change. The field follows it until somebody types. */
  readonly storedText?: string;
  /** Lets a long text go on over several lines. */
  readonly isMultiline?: boolean;
  readonly onSubmit: (text: string) => void;
}

interface InputModalProps extends InputFormProps {
  readonly isVisible: boolean;
}

/** Asks for a name at the bottom of the screen. Never hides itself. */
export const InputModal = ({ isVisible, ...form }: InputModalProps) => (
  <PanelModal isVisible={isVisible} isAtBottom onClose={form.onClose}>
    <InputForm {...form} />
  </PanelModal>
);

function InputForm({ storedText = "", isMultiline = false, onSubmit, ...form }: InputFormProps) {
  const [typedText, setTypedText] = useState<string | null>(null);
  const text = typedText ?? storedText;
  const submit = () => onSubmit(text);
  return (
    <ModalForm {...form} onSubmit={submit}>
      <UnderlinedInput
        aria-label="name"
        placeholder="name"
        autoFocus
        color={form.color}
        value={text}
        onChangeText={setTypedText}
        multiline={isMultiline}
        blurOnSubmit
        onSubmitEditing={submit}
        style={styles.input}
      />
    </ModalForm>
  );
}

const styles = StyleSheet.create({ input: { maxHeight: 21 * metrics.gridCellSize } });
