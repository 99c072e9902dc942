import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { Image } from "@/components/common/Image";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { useSelector, useStore } from "@/store/views";

interface WorkspaceTileProps {
  readonly organizationId: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** Shows a workspace in a list. A press opens the workspace. */
export function WorkspaceTile({ organizationId, style }: WorkspaceTileProps) {
  const { organizationName, organizationLogo, organizationInitials, onSwitchOrganization } =
    useWorkspaceTile(organizationId);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-label={organizationName ?? undefined}
      hitSlop={getHitSlop(size)}
      onPress={() => onSwitchOrganization()}
      style={[styles.tile, style]}
    >
      {organizationLogo ? (
        <Image source={organizationLogo} style={styles.logo} accessibilityLabel="" />
      ) : (
        <View style={[styles.logo, styles.initialsBox]}>
          <Text allowFontScaling={false} style={styles.initials}>
            {organizationInitials}
          </Text>
        </View>
      )}
      <Text numberOfLines={1} style={styles.name}>
        {organizationName}
      </Text>
    </TouchableOpacity>
  );
}

function useWorkspaceTile(organizationId: string) {
  const store = useStore();
  const workspace = { organizationId };
  return {
    organizationName: useSelector((state) =>
      organizationsSelectors.selectOrganizationName(state, workspace),
    ),
    organizationLogo: useSelector((state) =>
      organizationsSelectors.selectOrganizationLogo(state, workspace),
    ),
    organizationInitials: useSelector((state) =>
      organizationsSelectors.selectOrganizationInitials(state, workspace),
    ),
    onSwitchOrganization: () => {
      const currentId = organizationsSelectors.selectCurrentOrganizationId(store.getState());
      // Don't switch to the current workspace: its data would be cleared and not fetched again.
      if (organizationId !== currentId) {
        store.dispatch(organizationsActions.onSwitchOrganization(organizationId));
      }
      NavigationService.reset(Routes.PROJECT_LOADER);
    },
  };
}

const { gridCellSize } = metrics;
const size = 8 * gridCellSize;

const styles = StyleSheet.create({
  tile: { flexDirection: "row", alignItems: "center", height: size, gap: 3 * gridCellSize },
  logo: { width: size, height: size, borderRadius: metrics.largeBorderRadius },
  initialsBox: {
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.cloudyBlueColor,
  },
  initials: {
    color: colors.darkTwoColor,
    fontSize: metrics.mediumFontSize,
    fontWeight: metrics.boldFontWeight,
  },
  name: { flex: 1, color: colors.darkTwoColor, fontSize: metrics.mediumFontSize },
});
