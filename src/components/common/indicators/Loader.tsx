import { ActivityIndicator, View, type StyleProp, type ViewStyle } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { i18n } from "@/i18n/i18nSetup";

interface LoaderProps {
  readonly isLoading?: boolean;
  readonly size?: "small" | "large";
  /** Null selects the system's default colour. */
  readonly color?: string | null;
  /** Style of an additional view around the spinner. */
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
