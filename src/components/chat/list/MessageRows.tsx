import { useLayoutEffect, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { bottomUpRow, BottomUpScrollView, useRenderedRows } from "@/platform/bottomUpScrollView";
import { ListRow } from "./ListRow";
import type { ListPosition } from "./useListPosition";

/** State of the messages that are older than the loaded ones. */
export type OlderMessagesState = "none" | "some" | "loading" | "failed";

interface MessageRowsProps extends Omit<ListPosition, "onHeight"> {
  readonly older: OlderMessagesState;
  readonly onRetry: () => void;
  readonly onTouch: () => void;
  readonly onMessageLongPress: (messageId: string) => void;
}

export function MessageRows({
  scroller,
  shown,
  onRender,
  isPlaced,
  isAtBottom,
  older,
  onRetry,
  onRowLayout,
  onMessageLongPress,
  ...scrolling
}: MessageRowsProps) {
  const renderedRows = useRenderedRows(shown);
  useLayoutEffect(() => onRender(renderedRows.items), [onRender, renderedRows.items]);
  const rows = useMemo(
    () => [
      <Spacer key="above" height={renderedRows.heightAbove} />,
      ...renderedRows.rows.map(({ item, emptyHeight }) => (
        <ListRow
          key={`MessageList_item_${item.id}`}
          {...item}
          emptyHeight={emptyHeight}
          onRowLayout={onRowLayout}
          onMessageLongPress={onMessageLongPress}
        />
      )),
      <Spacer key="below" height={renderedRows.heightBelow} />,
    ],
    [renderedRows, onRowLayout, onMessageLongPress],
  );
  return (
    // Prevent React Native from flattening this view. Otherwise, it would remove the list from the
    // window and add it again when the list becomes visible.
    <View collapsable={false} style={[styles.rows, !isPlaced && styles.hidden]}>
      <BottomUpScrollView
        {...scrolling}
        ref={scroller}
        keepsPlace={!isAtBottom}
        scrollEventThrottle={400}
        rows={[
          <View key="older" style={bottomUpRow}>
            <OlderMessagesRow older={older} onRetry={onRetry} />
          </View>,
          ...rows,
        ]}
      />
    </View>
  );
}

/** Empty space, or nothing at height 0. iOS would keep an empty view in place instead of a row. */
const Spacer = ({ height }: { readonly height: number }) =>
  height > 0 && <View style={[bottomUpRow, { height }]} />;

function OlderMessagesRow({ older, onRetry }: Pick<MessageRowsProps, "older" | "onRetry">) {
  switch (older) {
    case "none":
      return (
        <View style={styles.beginning}>
          <Text>{i18n.t("This is the beginning of conversation")}</Text>
        </View>
      );
    case "loading":
      return (
        <View style={styles.loading}>
          <Text>{i18n.t("Loading more...")}</Text>
        </View>
      );
    case "failed":
      return (
        <View style={styles.failure}>
          <Text style={styles.failureText}>
            {i18n.t("Something went wrong. Please try again later.")}
          </Text>
          <TextButton text={i18n.t("Retry")} style={styles.retry} onPress={onRetry} />
        </View>
      );
    case "some":
      return null;
  }
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  rows: { flex: 1 },
  hidden: { opacity: 0 },
  beginning: {
    minHeight: 8 * gridCellSize,
    justifyContent: "center",
    paddingLeft: 2 * gridCellSize,
  },
  failure: { alignItems: "center", padding: 2 * gridCellSize },
  failureText: { color: colors.blueGreyColor, textAlign: "center" },
  retry: { color: colors.purpleHeartColor, fontWeight: metrics.boldFontWeight },
  loading: { height: 10 * gridCellSize, alignItems: "center", justifyContent: "center" },
});
