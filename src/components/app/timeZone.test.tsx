import { filesActions } from "@/models/chat/files/actions";
import { messagesActions } from "@/models/chat/messages/actions";
import { restartApp } from "@/platform/restart";
import type { AnyAction } from "@/store/actions";
import { renderApp, runSteps } from "../../../test/renderApp";
import { simulateTimeZoneChange } from "../../../test/platform/timeZone";

jest.mock("@/platform/restart", () => ({ restartApp: jest.fn() }));

const createDraftAction = (text: string) =>
  messagesActions.newMessageUpdated({ content: { ops: [{ insert: text }] } }, "website", "anna");

test.each<[string, AnyAction[], restarts: number]>([
  ["nothing unsent", [createDraftAction("Hi"), createDraftAction("")], 1],
  ["unsent message", [createDraftAction("Hi")], 0],
  ["file upload", [filesActions.onStartUpload("plan.pdf")], 0],
])("restarts in a new time zone unless data is unsent: %s", async (_name, actions, restarts) => {
  const { tell, close } = await renderApp();
  await tell(...actions);
  await runSteps(simulateTimeZoneChange);
  expect(restartApp).toHaveBeenCalledTimes(restarts);
  jest.mocked(restartApp).mockClear();
  close();
});
