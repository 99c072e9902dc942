import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

/** Shows several small component examples side by side. Each child is a `Tile`. */
export const Tiles = ({ children }: { children: ReactNode }) => (
  <View style={styles.tiles}>{children}</View>
);

export const Tile = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.tile}>
    <View style={styles.picture}>{children}</View>
    <Text style={styles.name}>{name}</Text>
  </View>
);

const styles = StyleSheet.create({
  tiles: { flexDirection: "row", flexWrap: "wrap" },
  tile: { width: "20%", alignItems: "center", paddingVertical: metrics.gridCellSize },
  picture: { flexGrow: 1, justifyContent: "center", padding: metrics.gridCellSize },
  name: { color: colors.slateColor, fontSize: metrics.microFontSize },
});
