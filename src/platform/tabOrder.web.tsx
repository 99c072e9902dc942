import { Children, type PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";

export const ReverseTabOrder = ({ children }: PropsWithChildren) => (
  <View style={styles.upwards}>{Children.toArray(children).reverse()}</View>
);

export const skippedTabIndex = -1;

const styles = StyleSheet.create({ upwards: { flexDirection: "column-reverse" } });
