import { act, fireEvent, screen } from "@testing-library/react-native";
import { Image } from "expo-image";
import { usersActions } from "@/models/accounts/users/actions";
import { sendRetrySignal } from "../../../../test/platform/retrySignal";
import { renderWithState } from "../../../../test/renderWithState";
import { UserAvatar } from "./UserAvatar";

test("shows initials instead of a photo that failed to load, until another attempt succeeds", () => {
  const mia = { id: "mia", firstName: "Mia", lastName: "Larsen", avatarUrl: "https://x.test/mia" };
  renderWithState(<UserAvatar userId="mia" />, [usersActions.onCreateUser(mia)]);
  const photo = () => screen.UNSAFE_getByType(Image);
  const tell = (event: "error" | "load") => fireEvent(photo(), event, { nativeEvent: {} });
  const initials = () => screen.queryByText("ML");
  expect(initials()).toBeNull();
  tell("error");
  expect(initials()).not.toBeNull();
  const failed = photo().instance as unknown;
  act(sendRetrySignal);
  expect(photo().instance === failed).toBe(false);
  tell("load");
  expect(initials()).toBeNull();
});
