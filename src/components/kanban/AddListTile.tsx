import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { AddButton } from "./AddButton";
import { AddListModal } from "./listModals/AddListModal";

interface AddListTileProps {
  readonly projectId: string;
  /** Called before the new list appears on the board. */
  readonly onAdd: () => void;
}

/** Button after the last list of a board, and the modal that it opens. */
export function AddListTile({ projectId, onAdd }: AddListTileProps) {
  const [isModalOpen, setIsModalOpen] = useState(false);
  return (
    <View style={styles.tile}>
      <AddButton text="Add a list..." onPress={() => setIsModalOpen(true)} />
      <AddListModal
        projectId={projectId}
        isVisible={isModalOpen}
        onAdd={onAdd}
        onClose={() => setIsModalOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    marginHorizontal: 2 * metrics.gridCellSize,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteColor,
  },
});
