import { clientForTestFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";
import { messagesActions } from "./actions";
import { messagesSelectors } from "./selectors";

const client = clientForTestFile();
const objectId = idOf("anna mia");

test("shows a message that another user writes while the feed is still connecting", async () => {
  await client.control("POST feed", { action: "silence" });
  await client.signIn("anna");
  client.dispatch(messagesActions.onFetchMessageBoardIfDidNotFetchAlready(objectId, 20));
  await client.hasEnded("initiallyFetchChatItems", objectId);

  const mia = await client.signInElsewhere("mia");
  const id = await mia.write("Hello?", objectId);
  await client.control("POST feed", { action: "resume" });
  await client.control("POST feed", { action: "send", message: { type: "welcome" } });
  const shownIds = () =>
    messagesSelectors.selectObjectMessageIdsInOrder(client.state(), { objectId });
  await until(() => shownIds().length > 4);
  expect(shownIds().at(-1)).toBe(id);
});
