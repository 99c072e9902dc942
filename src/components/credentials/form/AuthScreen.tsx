import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { KeyboardScrollView } from "@/platform/keyboard";
import { SafeAreaView } from "@/platform/safeArea";

interface AuthScreenProps {
  readonly topBar?: ReactNode;
  /** Whether the content is in the middle of the screen. Otherwise it begins below the bar. */
  readonly isCentred?: boolean;
  readonly children: ReactNode;
}

/** Layout of the screens for signing in and signing up: a column that avoids the keyboard. */
export const AuthScreen = ({ topBar, isCentred = false, children }: AuthScreenProps) => (
  <SafeAreaView style={styles.screen}>
    <KeyboardScrollView
      // Without this, the first tap on a button would only close the keyboard.
      keyboardShouldPersistTaps="handled"
      bottomOffset={10 * gridCellSize}
      contentContainerStyle={styles.content}
    >
      {topBar}
      <View style={[styles.column, isCentred && styles.centred]}>{children}</View>
    </KeyboardScrollView>
  </SafeAreaView>
);

/** Adds space between the fields of a form. */
export const FormFields = ({ children }: { readonly children: ReactNode }) => (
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
