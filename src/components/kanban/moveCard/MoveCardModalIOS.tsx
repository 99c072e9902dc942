import { ScrollView, StyleSheet, View } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { NumberStepper } from "@/components/common/NumberStepper";
import { Modal } from "@/components/common/overlay/Modal";
import { PickerField } from "@/components/common/PickerField";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { TaskName } from "@/components/kanban/card/TaskName";
import { useMoveCard, type MoveCardProps } from "./useMoveCard";

interface MoveCardModalIOSProps extends Partial<MoveCardProps> {
  readonly taskId: string;
  readonly isVisible?: boolean;
}

/** Lets the user move a card on iOS. Closing the modal unmounts its form and resets the choices. */
export const MoveCardModalIOS = ({
  isVisible = false,
  onClose = doNothing,
  ...card
}: MoveCardModalIOSProps) => (
  <Modal isVisible={isVisible} onBackdropPress={onClose} style={styles.area}>
    <MoveCardForm {...card} onClose={onClose} />
  </Modal>
);

function MoveCardForm(props: MoveCardProps) {
  const { spaces, lists, spaceId, listId, areListsLoaded, ...form } = useMoveCard(props);
  const buttonStyle = [styles.button, { color: form.color ?? colors.wisteriaColor }];
  return (
    <ScrollView
      alwaysBounceVertical={false}
      style={styles.box}
      contentContainerStyle={styles.content}
    >
      <Text accessibilityRole="header" style={styles.title}>
        Move card
      </Text>
      <TaskName taskId={props.taskId} numberOfLines={2} style={styles.name} />
      <PickerField
        label="Space"
        items={spaces}
        selectedValue={spaceId}
        placeholder="New space"
        onSelect={form.onSelectSpace}
      />
      <PickerField
        label="List"
        items={lists}
        selectedValue={listId}
        placeholder="New list"
        onSelect={form.onSelectList}
      />
      <View style={styles.position}>
        <Text style={styles.caption}>Position:</Text>
        <NumberStepper
          value={form.position}
          increment={form.increment}
          decrement={form.decrement}
        />
      </View>
      <View style={styles.buttons}>
        <View style={styles.half}>
          <TextButton text="CANCEL" style={buttonStyle} onPress={props.onClose} />
        </View>
        <View style={styles.half}>
          <TextButton
            text="OK"
            isDisabled={!areListsLoaded}
            style={buttonStyle}
            onPress={form.onSubmit}
          />
        </View>
      </View>
    </ScrollView>
  );
}

const { gridCellSize, largeFontSize, mediumFontSize } = metrics;

const styles = StyleSheet.create({
  area: { alignItems: "center" },
  box: {
    flexGrow: 0,
    width: 54 * gridCellSize,
    borderRadius: metrics.largerBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  content: {
    gap: 2 * gridCellSize,
    paddingTop: 4 * gridCellSize,
    paddingHorizontal: 3 * gridCellSize,
  },
  title: { color: colors.blackColor, fontSize: largeFontSize, textAlign: "center" },
  name: { color: colors.blueGreyColor, fontSize: mediumFontSize, textAlign: "center" },
  position: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
  },
  caption: { color: colors.blueGreyColor, fontSize: mediumFontSize },
  buttons: {
    flexDirection: "row",
    marginHorizontal: -3 * gridCellSize,
    borderTopWidth: 1,
    borderTopColor: colors.silverColor,
  },
  half: { flex: 1 },
  button: { fontSize: mediumFontSize, textAlign: "center" },
});
