import { StyleSheet, TouchableOpacity } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { i18n } from "@/i18n/i18nSetup";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { useDispatch } from "@/store/views";

/** Signs out even during an upload. Only the button in the side menu asks for confirmation then. */
export function LogOutButton() {
  const dispatch = useDispatch();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => dispatch(currentUserActions.onSignOut())}
      style={styles.button}
    >
      <Text style={styles.text}>{i18n.t("Log out")}</Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: minTouchHeight,
    alignItems: "center",
    justifyContent: "center",
    paddingVertical: 2 * metrics.gridCellSize,
    backgroundColor: colors.whiteTwoColor,
  },
  text: { color: colors.brightRedColor, fontSize: metrics.navTitleFontSize },
});
