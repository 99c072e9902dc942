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
  ["all is sent", [write("Hi"), write("")], 1],
  ["a message is not", [write("Hi")], 0],
  ["a file is on its way", [filesActions.onStartUpload("plan.pdf")], 0],
])("back in another time zone, the app starts anew if %s", async (_name, actions, restarts) => {
  const { tell, close } = await openApp();
  await tell(...actions);
  await takeTurn(returnElsewhere);
  expect(restartApp).toHaveBeenCalledTimes(restarts);
  jest.mocked(restartApp).mockClear();
  close();
});
