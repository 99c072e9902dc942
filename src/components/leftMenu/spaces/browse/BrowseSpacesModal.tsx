import { SectionList, StyleSheet } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { FullScreenModal } from "@/components/common/overlay/FullScreenModal";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { BrowseSpacesListItem } from "./BrowseSpacesListItem";
import { useComponent } from "./useComponent";

interface BrowseSpacesModalProps {
  readonly isVisible?: boolean;
  readonly onClose?: () => void;
}

/** Lists all spaces that the user can open. The spaces that the user has not joined come first. */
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
  const sections = [
    { title: "Spaces you can join", isJoinable: true, data: availableInvisibleSpaces },
    { title: "Spaces you belong to", isJoinable: false, data: availableVisibleSpaces },
  ];
  return (
    <SectionList
      sections={sections.filter(({ data }) => data.length > 0)}
      keyExtractor={({ id }) => id}
      renderSectionHeader={({ section: { title } }) => (
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      )}
      renderItem={({ item: { id }, section: { isJoinable } }) => (
        <BrowseSpacesListItem spaceId={id} isJoinable={isJoinable} onClose={onClose} />
      )}
      stickySectionHeadersEnabled={false}
    />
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
