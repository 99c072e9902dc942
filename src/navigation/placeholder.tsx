import { Text } from "../components/common/Text";
import { colors } from "../components/common/tokens/colors";

/** Stands where a screen, a menu or a header's button is not built yet, and says which. */
export const placeholder = (name: string) =>
  function Placeholder() {
    return <Text style={{ color: colors.wisteriaColor }}>{name}</Text>;
  };
