import { StyleSheet, View } from "react-native";
import { CardSection } from "@/components/card/CardSection";
import { FilePicker } from "@/components/common/attachments/FilePicker";
import { PaperclipIcon } from "@/components/common/icons/icons";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useDispatch, useSelector } from "@/store/views";
import { AttachmentsList } from "./AttachmentsList";

interface CardAttachmentsProps {
  readonly taskId: string;
}

/** Shows the files attached to a card, including files sent in the card's chat. */
export function CardAttachments({ taskId }: CardAttachmentsProps) {
  const dispatch = useDispatch();
  const color = useSelector((state) => tasksSelectors.selectTaskColor(state, { taskId }));
  return (
    <CardSection Icon={PaperclipIcon} title={i18n.t("Attachments")}>
      <View style={styles.upload}>
        <FilePicker
          onUploadFiles={(files) =>
            dispatch(tasksActions.onAddFilesToTaskAttachments(files, taskId))
          }
        >
          {(openFilePicker) => (
            <TextButton
              text={i18n.t("Browse")}
              style={[styles.text, { color: color ?? colors.wisteriaColor }]}
              onPress={openFilePicker}
            />
          )}
        </FilePicker>
        <Text style={styles.text}>{i18n.t(" to add attachment")}</Text>
      </View>
      <AttachmentsList taskId={taskId} />
    </CardSection>
  );
}

const styles = StyleSheet.create({
  upload: { flexDirection: "row", alignItems: "center", paddingLeft: 7 * metrics.gridCellSize },
  text: { color: colors.blueGreyColor, fontWeight: metrics.boldFontWeight },
});
