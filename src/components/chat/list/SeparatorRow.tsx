import { StyleSheet, View } from "react-native";
import { useDateDependentValue } from "@/components/common/dates/useDateDependentValue";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getFormattedDateForDateLine } from "@/i18n/dateUtils";
import { i18n } from "@/i18n/i18nSetup";

/** Line with a date, above the messages of that day. */
export const DateSeparator = ({ timestamp }: { readonly timestamp: number }) => (
  <SeparatorRow text={useDateDependentValue(() => getFormattedDateForDateLine(timestamp))} />
);

export const NewMessagesSeparator = () => <SeparatorRow text={i18n.t("New messages")} />;

const SeparatorRow = ({ text }: { readonly text: string }) => (
  <View style={styles.row}>
    <View style={styles.line} />
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
    <View style={styles.line} />
  </View>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
    paddingTop: gridCellSize,
    paddingHorizontal: 2 * gridCellSize,
    paddingBottom: 2 * gridCellSize,
  },
  line: { flex: 1, height: 1, backgroundColor: colors.whiteColor },
  text: {
    flexShrink: 1,
    minWidth: "50%",
    color: colors.blueGreyColor,
    fontWeight: metrics.boldFontWeight,
    textAlign: "center",
  },
});
