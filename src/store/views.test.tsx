import { Text } from "react-native";
test("x", () => {
  expect(Text).toBeDefined();
});
