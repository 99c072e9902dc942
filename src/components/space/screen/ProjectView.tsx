import { StyleSheet, View } from "react-native";
import { EntityType } from "@/client/entityEnums";
import { MessageBoard } from "@/components/chat/MessageBoard";
import { UploadProgressBar } from "@/components/common/attachments/UploadProgressBar";
import { colors } from "@/components/common/tokens/colors";
import { ProjectKanban } from "@/components/kanban/ProjectKanban";
import { ProjectTabs } from "@/components/space/tabs/ProjectTabs";
import { ProjectTabName } from "@/models/spaces/projects/projectEnums";

export interface ProjectViewProps {
  readonly projectId: string;
  readonly selectedTab: string;
  readonly isGroupChat: boolean;
  /** The app uploads only one file at a time. The file may belong to another chat or card. */
  readonly fileNameInUpload: string | null;
  readonly onChangeTab: (tab: string) => void;
}

/** Shows the chat or the board of a space or direct chat. Group chats have no board. */
export const ProjectView = ({
  projectId,
  selectedTab,
  isGroupChat,
  fileNameInUpload,
  onChangeTab,
}: ProjectViewProps) => (
  <View style={styles.screen}>
    {!isGroupChat && (
      <ProjectTabs projectId={projectId} selectedTab={selectedTab} onChangeTab={onChangeTab} />
    )}
    {fileNameInUpload ? <UploadProgressBar fileName={fileNameInUpload} /> : null}
    {selectedTab === ProjectTabName.BOARD ? (
      <ProjectKanban objectId={projectId} />
    ) : (
      <MessageBoard objectId={projectId} objectType={EntityType.PROJECT_DATA} />
    )}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, width: "100%", backgroundColor: colors.whiteTwoColor },
});
