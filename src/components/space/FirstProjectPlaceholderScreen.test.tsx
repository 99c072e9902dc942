import { fireEvent, screen } from "@testing-library/react-native";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { deleteNavigationState } from "@/navigation/savedNavigationState";
import { getPlatformSpecificModule } from "@/platform/platformInfo";
import { renderApp, getOpenStack, runSteps } from "../../../test/renderApp";
import {
  annaSignedInActions,
  acmeOpenedActions,
  createAppLoadedActions,
} from "../../../test/startActions";

beforeEach(deleteNavigationState);

const pressButton = (name: string) =>
  runSteps(() => fireEvent.press(screen.getByRole("button", { name })));

test.each([
  { role: "member", isMade: true },
  { role: "guest", isMade: false },
] as const)("lets members, not guests, create a first space: $role", async ({ role, isMade }) => {
  const { tell } = await renderApp();
  const setRole = organizationsActions.onSetUserRole("anna", "acme", role);
  await tell(...annaSignedInActions, ...acmeOpenedActions, setRole, ...createAppLoadedActions());
  await pressButton("Create Space");
  fireEvent.changeText(screen.getByLabelText("Space name"), "Garden");
  await pressButton(getPlatformSpecificModule("Create", "Create space"));
  expect(getOpenStack().includes("project:")).toBe(isMade);
  // If the user may not create a space, the form stays open with the typed name.
  expect(screen.queryAllByDisplayValue("Garden")).toHaveLength(isMade ? 0 : 1);
});
