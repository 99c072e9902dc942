import { render, screen } from "@testing-library/react-native";
import { SettingsField } from "@/components/common/settings/SettingsField";
import { CredentialsInput } from "./CredentialsInput";
import { LabelledInput } from "./LabelledInput";

test.each([
  ["a form", <CredentialsInput key="" primaryHeaderText="Name" defaultValue="Anna" />],
  ["a settings card", <LabelledInput key="" label="Name" value="Anna" />],
  ["a settings screen", <SettingsField key="" title="Name" value="Anna" />],
])("Android's screen reader can read the label of a filled text field in %s", (_place, field) => {
  render(field);
  const { id } = screen.getByText("Name").props;
  expect(id).toBeTruthy();
  expect(screen.getByDisplayValue("Anna").props["aria-labelledby"]).toBe(id);
});
