import { render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { Trans } from "./i18nSetup";

test.each([
  ["linkExpireReason", "Sign in again."],
  ["Please <3>start over</3> or <1></1>", "Please start over or Sign in"],
])("replaces the numbered tags in %j with the children", (textKey, text) => {
  render(
    <Text testID="shown">
      <Trans textKey={textKey}>
        The link has expired. <Text>Sign in</Text> or <Text> again</Text>
      </Trans>
    </Text>,
  );
  expect(screen.getByTestId("shown")).toHaveTextContent(text);
});
