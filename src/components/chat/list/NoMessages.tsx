import { StyleSheet, View } from "react-native";
import { FailurePlaceholder } from "@/components/common/FailurePlaceholder";
import { ListSkeleton } from "@/components/common/indicators/ListSkeleton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { ChatPlaceholder } from "./ChatPlaceholder";
import type { OlderMessagesState } from "./MessageRows";

interface NoMessagesProps {
  readonly objectId: string;
  readonly older: OlderMessagesState;
  readonly onRetry: () => void;
}

/** Shows that messages are loading, could not be loaded, or don't exist. */
export function NoMessages({ objectId, older, onRetry }: NoMessagesProps) {
  if (older === "none") return <ChatPlaceholder objectId={objectId} />;
  if (older !== "failed") {
    return (
      <View style={styles.skeleton}>
        <ListSkeleton foregroundColor={colors.whiteFourColor} backgroundColor={colors.whiteColor} />
      </View>
    );
  }
  return (
    <FailurePlaceholder
      text={i18n.t("Something went wrong. Please try again later.")}
      onPress={onRetry}
    />
  );
}

const styles = StyleSheet.create({ skeleton: { flex: 1, padding: 5 * metrics.gridCellSize } });
