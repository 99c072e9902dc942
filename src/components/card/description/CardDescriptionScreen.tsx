import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CardAccessBoundary } from "@/components/card/opening/CardAccessBoundary";
import { tabBarStyle } from "@/components/card/tabBarStyle";
import { MarkdownMessage } from "@/components/chat/text/MarkdownMessage";
import { TabNavigation } from "@/components/common/header/TabNavigation";
import { DeleteConfirmationModal } from "@/components/common/overlay/DeleteConfirmationModal";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { KeyboardAvoidingView } from "@/platform/keyboard";
import { useSelector } from "@/store/views";
import { DescriptionEditorButtons } from "./DescriptionEditorButtons";
import { DescriptionInput } from "./DescriptionInput";
import { editorStyles } from "./editorStyles";
import { useDescriptionEditor } from "./useDescriptionEditor";

interface CardDescriptionProps {
  readonly taskId: string;
}

/** Editor for the description of a card, with a preview. */
export const CardDescriptionScreen = ({ taskId }: CardDescriptionProps) => (
  <View style={styles.screen}>
    <CardAccessBoundary taskId={taskId} needsDetails>
      <DescriptionEditor key={taskId} taskId={taskId} />
    </CardAccessBoundary>
  </View>
);

function DescriptionEditor({ taskId }: CardDescriptionProps) {
  const [selectedTab, setSelectedTab] = useState<TabType>(tabTypes.EDIT);
  const color = useSelector((state) => tasksSelectors.selectTaskColor(state, { taskId }));
  const { overwriteModalProps, ...editor } = useDescriptionEditor(taskId);
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.editor}>
      <View style={[styles.tabs, tabBarStyle]}>
        <TabNavigation
          tabItems={tabItems}
          selectedTab={selectedTab}
          activeColor={color}
          wrapperBackgroundColorIOS={colors.lightGreyColor}
          onChangeTab={setSelectedTab}
        />
      </View>
      {selectedTab === tabTypes.EDIT ? (
        <DescriptionInput {...editor} />
      ) : (
        <ScrollView style={editorStyles.box} contentContainerStyle={styles.preview}>
          <MarkdownMessage text={editor.description} />
        </ScrollView>
      )}
      <DescriptionEditorButtons {...editor} />
      <DeleteConfirmationModal
        {...overwriteModalProps}
        title={i18n.t("Save description")}
        description={i18n.t(
          "Somebody else has changed this description in the meantime. Do you want to replace it with yours?",
        )}
        deleteButtonText={i18n.t("REPLACE")}
      />
    </KeyboardAvoidingView>
  );
}

export const tabTypes = { EDIT: "edit", PREVIEW: "preview" } as const;
type TabType = (typeof tabTypes)[keyof typeof tabTypes];

const tabItems = [
  { key: tabTypes.EDIT, text: i18n.t("Edit") },
  { key: tabTypes.PREVIEW, text: i18n.t("Preview") },
];

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightGreyColor },
  editor: { flex: 1 },
  tabs: { marginBottom: 2 * gridCellSize },
  preview: { padding: 2 * gridCellSize },
});
