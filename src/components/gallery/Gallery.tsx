import { ScrollView, StyleSheet, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { StoreProvider } from "@/store/views";
import type { ComponentExamples } from "./ComponentExamples";
import { componentExamples } from "./examples";
import { exampleStore } from "./exampleStore";

/** Shows examples of all shared components. Add new components in `examples/`. */
export const Gallery = () => (
  <StoreProvider store={exampleStore}>
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {componentExamples.map((component) => (
        <Component key={component.file} {...component} />
      ))}
    </ScrollView>
  </StoreProvider>
);

const Component = ({ file, background, states }: ComponentExamples) => (
  <View>
    <Text accessibilityRole="header" style={styles.file}>
      {file}
    </Text>
    {Object.entries(states).map(([state, example]) => (
      <View key={state}>
        <Text style={styles.state}>{state}</Text>
        <View style={[styles.example, { backgroundColor: background }]}>{example}</View>
      </View>
    ))}
  </View>
);

const exampleGap = 3 * metrics.gridCellSize;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.iOSSettingsBackground },
  content: { paddingBottom: 2 * exampleGap },
  file: {
    paddingHorizontal: exampleGap,
    paddingTop: 2 * exampleGap,
    color: colors.darkTwoColor,
    fontSize: metrics.mediumFontSize,
    fontWeight: metrics.boldFontWeight,
  },
  state: {
    paddingHorizontal: exampleGap,
    paddingTop: exampleGap,
    paddingBottom: metrics.gridCellSize,
    color: colors.blueGreyColor,
    fontSize: metrics.smallFontSize,
  },
  example: { paddingHorizontal: exampleGap },
});
