import { StyleSheet, View } from "react-native";
import { Config } from "@/client/serviceContainer";
import { AlertText } from "@/components/common/AlertText";
import { doNothing } from "@/components/common/doNothing";
import { Checkbox } from "@/components/common/indicators/Checkbox";
import { openLink } from "@/components/common/openLink";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

interface TermsAndConditionsProps {
  readonly isAcceptingTerms?: boolean;
  readonly message?: string | null;
  readonly onSetIsAcceptingTerms?: () => void;
}

export const TermsAndConditions = ({
  isAcceptingTerms = false,
  message,
  onSetIsAcceptingTerms = doNothing,
}: TermsAndConditionsProps) => (
  <View style={styles.terms}>
    <View style={styles.row}>
      <Checkbox
        label="By creating an account you agree to the Terms and Conditions and Privacy Policy"
        isChecked={isAcceptingTerms}
        onPress={onSetIsAcceptingTerms}
      />
      <Text style={styles.text}>
        By creating an account you agree to the{" "}
        <PageLink name="Terms and Conditions" path="/terms" /> and{" "}
        <PageLink name="Privacy Policy" path="/privacy-policy" />
      </Text>
    </View>
    {message ? <AlertText style={styles.message}>{message}</AlertText> : null}
  </View>
);

/** Link to a page of the product's website. */
const PageLink = ({ name, path }: { readonly name: string; readonly path: string }) => (
  <Text
    accessibilityRole="link"
    onPress={() => openLink(`${Config.landingPageUrl}${path}`)}
    style={styles.link}
  >
    {name}
  </Text>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  terms: { marginTop: 4 * gridCellSize },
  row: { flexDirection: "row", alignItems: "center", gap: 2 * gridCellSize },
  text: { flex: 1, color: colors.darkGreyBlueColor },
  link: { color: colors.wisteriaColor, fontWeight: metrics.boldFontWeight },
  message: { marginTop: 2 * gridCellSize, color: colors.coralPinkTwoColor },
});
