import { Suspense, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/components/common/tokens/colors";

interface LoadingBoundaryProps {
  /** May contain components created with `lazy`, whose code is loaded on first use. */
  readonly children: ReactNode;
  /** Shown while code is loading. Not needed at the start, when the splash screen is visible. */
  readonly fallback?: ReactNode;
  /** Whether to show an empty white view instead of the fallback. */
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
