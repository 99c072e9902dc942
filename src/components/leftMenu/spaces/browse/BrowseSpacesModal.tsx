import { ScrollView, StyleSheet } from "react-native";
import { doNothing } from "../../../common/doNothing";
import { Text } from "../../../common/Text";
import { colors } from "../../../common/tokens/colors";
import { metrics } from "../../../common/tokens/metrics";
import { FullScreenModal } from "../../section/FullScreenModal";
import { BrowseSpacesListItem } from "./BrowseSpacesListItem";
import { useComponent } from "./useComponent";

interface BrowseSpacesModalProps {
  readonly isVisible?: boolean;
  readonly onClose?: () => void;
}

/** All spaces of the workspace that the person can open, those to join first. */
export const BrowseSpacesModal = ({
  isVisible = false,
  onClose = doNothing,
}: BrowseSpacesModalProps) => (
  <FullScreenModal isVisible={isVisible} title="Browse spaces" onClose={onClose}>
    <SpaceLists onClose={onClose} />
  </FullScreenModal>
);

function SpaceLists({ onClose }: { readonly onClose: () => void }) {
  const { availableInvisibleSpaces, availableVisibleSpaces } = useComponent();
  return (
    <ScrollView>
      {availableInvisibleSpaces.length > 0 && (
        <Text accessibilityRole="header" style={styles.title}>
          Spaces you can join
        </Text>
      )}
      {availableInvisibleSpaces.map(({ id }) => (
        <BrowseSpacesListItem key={id} spaceId={id} isJoinable onClose={onClose} />
      ))}
      {availableVisibleSpaces.length > 0 && (
        <Text accessibilityRole="header" style={styles.title}>
          Spaces you belong to
        </Text>
      )}
      {availableVisibleSpaces.map(({ id }) => (
        <BrowseSpacesListItem key={id} spaceId={id} onClose={onClose} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  title: {
    marginBottom: metrics.gridCellSize,
    marginTop: 2 * metrics.gridCellSize,
    color: colors.blueGreyColor,
    fontSize: metrics.normalFontSize,
  },
});
