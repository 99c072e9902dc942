import { FlatList, StyleSheet, TouchableOpacity, View } from "react-native";
import { ArrowLeftIcon, CrossIcon } from "@/components/card/icons";
import { UnderlinedInput } from "@/components/common/form/UnderlinedInput";
import { Modal } from "@/components/common/overlay/Modal";
import { UserItem } from "@/components/common/people/UserItem";
import { UserButton } from "@/components/common/people/UserButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { i18n } from "@/i18n/i18nSetup";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useSafeAreaInsets } from "@/platform/safeArea";
import { useSelector } from "@/store/views";
import { useAssignableUsers } from "./useAssignableUsers";

interface AssignUserModalProps {
  readonly taskId: string;
  readonly isVisible: boolean;
  readonly onClickClose: () => void;
}

/** Lists a card's assignees on Android. Typing a name lists the matching users to assign. */
export function AssignUserModal({ taskId, isVisible, onClickClose }: AssignUserModalProps) {
  const { inputValue, onChangeText, userIds, assigneeIds, onAssign, onRemove } =
    useAssignableUsers(taskId);
  const color =
    useSelector((state) => tasksSelectors.selectTaskColor(state, { taskId })) ??
    colors.wisteriaColor;
  const onPick = (userId: string) => {
    onAssign(userId);
    onChangeText("");
  };
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Modal
      isVisible={isVisible}
      backdropColor={colors.whiteTwoColor}
      backdropOpacity={1}
      onBackButtonPress={onClickClose}
      style={styles.screen}
    >
      <View style={[styles.header, { paddingTop: top }]}>
        <TouchableOpacity
          accessibilityRole="button"
          aria-label={i18n.t("Back")}
          onPress={onClickClose}
          style={styles.backButton}
        >
          <ArrowLeftIcon svgProps={backIconSize} currentColor={colors.whiteTwoColor} />
        </TouchableOpacity>
      </View>
      <UnderlinedInput
        aria-label={i18n.t("name")}
        color={color}
        value={inputValue}
        onChangeText={onChangeText}
        autoFocus
        autoCorrect={false}
        style={styles.input}
      />
      <FlatList
        data={inputValue ? userIds : assigneeIds}
        keyExtractor={(userId) => userId}
        windowSize={5}
        renderItem={({ item: userId }) =>
          inputValue ? (
            <UserButton userId={userId} onPress={onPick} style={styles.row} />
          ) : (
            <View style={styles.row}>
              <UserItem userId={userId} />
              <TouchableOpacity
                accessibilityRole="button"
                aria-label={i18n.t("Remove assignee")}
                onPress={() => onRemove(userId)}
                style={styles.removeButton}
              >
                <CrossIcon svgProps={removalIconSize} currentColor={color} />
              </TouchableOpacity>
            </View>
          )
        }
        keyboardShouldPersistTaps="always"
        keyboardDismissMode="on-drag"
        contentContainerStyle={{ paddingBottom: bottom }}
      />
    </Modal>
  );
}

const { gridCellSize } = metrics;
const headerHeight = 12 * gridCellSize;
const backIconSize = { width: 6 * gridCellSize, height: 6 * gridCellSize };
const removalIconSize = { width: 4 * gridCellSize, height: 4 * gridCellSize };

const styles = StyleSheet.create({
  screen: { justifyContent: "flex-start", margin: 0, backgroundColor: colors.whiteTwoColor },
  header: { backgroundColor: colors.darkGreyBlueColor },
  backButton: {
    width: headerHeight,
    height: headerHeight,
    alignItems: "center",
    justifyContent: "center",
  },
  input: { marginHorizontal: 4 * gridCellSize, marginBottom: 2 * gridCellSize },
  row: { flexDirection: "row", alignItems: "center", paddingHorizontal: 4 * gridCellSize },
  removeButton: {
    width: minTouchHeight,
    height: minTouchHeight,
    alignItems: "center",
    justifyContent: "center",
  },
});
