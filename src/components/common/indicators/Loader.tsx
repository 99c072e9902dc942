import { ActivityIndicator, View, type StyleProp, type ViewStyle } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { i18n } from "@/i18n/i18nSetup";

interface LoaderProps {
  readonly isLoading?: boolean;
  readonly size?: "small" | "large";
  /** Null for the phone's own colour. */
  readonly color?: string | null;
  /** Styles of a view around the spinner. */
  readonly containerStyles?: StyleProp<ViewStyle>;
}

export function Loader({
  isLoading = true,
  size = "large",
  color = colors.wisteriaColor,
  containerStyles,
}: LoaderProps) {
  if (!isLoading) return null;
  const spinner = (
    <ActivityIndicator
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={i18n.t("Loading")}
      size={size}
      color={color ?? undefined}
    />
  );
  return containerStyles ? <View style={containerStyles}>{spinner}</View> : spinner;
}
