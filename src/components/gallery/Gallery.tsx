import { ScrollView, StyleSheet, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { StoreProvider } from "@/store/views";
import { galleryEntries } from "./entries";
import { exampleStore } from "./exampleStore";
import type { GalleryEntry } from "./GalleryEntry";

/** Shows examples of all shared components. Add new components in `entries/`. */
export const Gallery = () => (
  <StoreProvider store={exampleStore}>
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {galleryEntries.map((entry) => (
        <Component key={entry.file} {...entry} />
      ))}
    </ScrollView>
  </StoreProvider>
);

const Component = ({ file, background, states }: GalleryEntry) => (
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
