import { Children, type PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";

export const TabbedUpwards = ({ children }: PropsWithChildren) => (
  <View style={styles.upwards}>{Children.toArray(children).reverse()}</View>
);

export const passedOver = -1;

const styles = StyleSheet.create({ upwards: { flexDirection: "column-reverse" } });
