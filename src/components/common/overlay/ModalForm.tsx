import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";

export interface ModalFormProps {
  /** Shown on one line. May contain a component, such as the name of the edited list. */
  readonly title: ReactNode;
  /** Colour of the buttons. Null if the colour of the space is not loaded yet. */
  readonly color?: string | null | undefined;
  readonly submitText?: string;
  readonly isSubmitDisabled?: boolean;
  readonly onSubmit: () => void;
  readonly onClose: () => void;
  readonly children: ReactNode;
}

/** Title, a few fields, and the buttons "CANCEL" and "OK". Use it inside a `PanelModal`. */
export function ModalForm({
  title,
  color,
  submitText = "OK",
  isSubmitDisabled = false,
  onSubmit,
  onClose,
  children,
}: ModalFormProps) {
  const buttonStyle = [styles.button, { color: color ?? colors.wisteriaColor }];
  return (
    <ScrollView alwaysBounceVertical={false} keyboardShouldPersistTaps="always" style={styles.form}>
      <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {children}
      <View style={styles.buttons}>
        <TextButton text="CANCEL" style={buttonStyle} onPress={onClose} />
        <TextButton
          text={submitText}
          isDisabled={isSubmitDisabled}
          style={buttonStyle}
          onPress={onSubmit}
        />
      </View>
    </ScrollView>
  );
}

/** Label above a field of a `ModalForm`. */
export const FormCaption = ({ children }: { readonly children: string }) => (
  <Text style={styles.caption}>{children}</Text>
);

const { gridCellSize, largeFontSize } = metrics;

const styles = StyleSheet.create({
  form: { flexGrow: 0 },
  title: { marginBottom: 2 * gridCellSize, color: colors.blackColor, fontSize: largeFontSize },
  caption: { marginTop: 2 * gridCellSize, marginBottom: gridCellSize, color: colors.blueGreyColor },
  buttons: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "flex-end",
    gap: 2 * gridCellSize,
    marginTop: 2 * gridCellSize,
  },
  button: {
    minWidth: minTouchHeight,
    padding: gridCellSize,
    fontSize: largeFontSize,
    textAlign: "center",
  },
});
