import { filesActions } from "@/models/chat/files/actions";
import { messagesActions } from "@/models/chat/messages/actions";
import { restartApp } from "@/platform/restart";
import type { AnyAction } from "@/store/actions";
import { openApp, takeTurn } from "../../../test/openApp";
import { returnElsewhere } from "../../../test/platform/timeZone";

jest.mock("@/platform/restart", () => ({ restartApp: jest.fn() }));

const write = (text: string) =>
  messagesActions.newMessageUpdated({ content: { ops: [{ insert: text }] } }, "website", "anna");

test.each<[string, AnyAction[], restarts: number]>([
  ["restarts if nothing is unsent", [write("Hi"), write("")], 1],
  ["does not restart if a message is unsent", [write("Hi")], 0],
  ["does not restart during a file upload", [filesActions.onStartUpload("plan.pdf")], 0],
])("when the user returns in another time zone, the app %s", async (_name, actions, restarts) => {
  const { tell, close } = await openApp();
  await tell(...actions);
  await takeTurn(returnElsewhere);
  expect(restartApp).toHaveBeenCalledTimes(restarts);
  jest.mocked(restartApp).mockClear();
  close();
});
