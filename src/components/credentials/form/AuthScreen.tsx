import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { KeyboardScrollView } from "@/platform/keyboard";
import { SafeAreaView } from "@/platform/safeArea";

interface AuthScreenProps {
  readonly topBar?: ReactNode;
  /** Whether the column stands in the middle of the screen, and not beneath the bar. */
  readonly isCentred?: boolean;
  readonly children: ReactNode;
}

/** What the screens have in common on which a person gets in: a column that avoids the keyboard. */
export const AuthScreen = ({ topBar, isCentred = false, children }: AuthScreenProps) => (
  <SafeAreaView style={styles.screen}>
    <KeyboardScrollView
      // A press reaches a button also while the keyboard is open.
      keyboardShouldPersistTaps="handled"
      bottomOffset={10 * gridCellSize}
      contentContainerStyle={styles.content}
    >
      {topBar}
      <View style={[styles.column, isCentred && styles.centred]}>{children}</View>
    </KeyboardScrollView>
  </SafeAreaView>
);

/** The fields of a form, with room between them. */
export const Fields = ({ children }: { readonly children: ReactNode }) => (
  <View style={styles.fields}>{children}</View>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.whiteTwoColor },
  content: { flexGrow: 1 },
  centred: { flexGrow: 1, justifyContent: "center" },
  column: {
    alignSelf: "center",
    width: "100%",
    maxWidth: 83 * gridCellSize,
    padding: 4 * gridCellSize,
  },
  fields: { gap: 4 * gridCellSize },
});
