import { fireEvent, screen } from "@testing-library/react-native";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { forgetNavigationState } from "@/navigation/savedNavigationState";
import { getPlatformSpecificModule } from "@/platform/platformInfo";
import { openApp, openStack, takeTurn } from "../../../test/openApp";
import { annaIsSignedIn, inAcme, isLoaded } from "../../../test/start";

beforeEach(forgetNavigationState);

const press = (name: string) =>
  takeTurn(() => fireEvent.press(screen.getByRole("button", { name })));

test.each([
  { role: "member", isMade: true },
  { role: "guest", isMade: false },
] as const)("lets members, not guests, create a first space: $role", async ({ role, isMade }) => {
  const { tell } = await openApp();
  const setRole = organizationsActions.onSetUserRole("anna", "acme", role);
  await tell(...annaIsSignedIn, ...inAcme, setRole, ...isLoaded());
  await press("Create Space");
  fireEvent.changeText(screen.getByLabelText("Space name"), "Garden");
  await press(getPlatformSpecificModule("Create", "Create space"));
  expect(openStack().includes("project:")).toBe(isMade);
  // If the user may not create a space, the form stays open with the typed name.
  expect(screen.queryAllByDisplayValue("Garden")).toHaveLength(isMade ? 0 : 1);
});
