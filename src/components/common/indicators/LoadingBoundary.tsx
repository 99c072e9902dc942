import { Suspense, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/components/common/tokens/colors";

interface LoadingBoundaryProps {
  /** May hold components whose code is loaded on first use, by `lazy`. */
  readonly children: ReactNode;
  /** What shows until then. Without it nothing does: the splash covers a start of the app anyway. */
  readonly fallback?: ReactNode;
  /** Shows a blank view in place of the fallback. */
  readonly disableLoader?: boolean;
}

export const LoadingBoundary = ({
  children,
  fallback,
  disableLoader = false,
}: LoadingBoundaryProps) => (
  <Suspense fallback={disableLoader ? <View style={styles.blank} /> : fallback}>
    {children}
  </Suspense>
);

const styles = StyleSheet.create({
  blank: { width: "100%", height: "100%", backgroundColor: colors.whiteTwoColor },
});
