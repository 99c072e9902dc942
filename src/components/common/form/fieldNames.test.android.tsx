import { render, screen } from "@testing-library/react-native";
import { SettingsField } from "@/components/common/settings/SettingsField";
import { CredentialsInput } from "./CredentialsInput";
import { LabelledInput } from "./LabelledInput";

test.each([
  ["a form", <CredentialsInput key="" primaryHeaderText="Name" defaultValue="Anna" />],
  ["a card of settings", <LabelledInput key="" label="Name" value="Anna" />],
  ["a page of settings", <SettingsField key="" title="Name" value="Anna" />],
])("TalkBack finds the name of a filled field in %s", (_place, field) => {
  render(field);
  const { id } = screen.getByText("Name").props;
  expect(id).toBeTruthy();
  expect(screen.getByDisplayValue("Anna").props["aria-labelledby"]).toBe(id);
});
