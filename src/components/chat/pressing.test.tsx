import { doNothing } from "@/components/common/doNothing";
import { linkPreviewActions } from "@/models/chat/linkPreviews/actions";
import { messagesActions } from "@/models/chat/messages/actions";
import { Message } from "@/models/chat/messages/Message";
import { platformInfo } from "@/platform/platformInfo";
import { pickedFile, testPresses } from "../../../test/press";
import { appHasStarted, websiteBoard } from "../../../test/start";
import { MessageComposer } from "./composer/MessageComposer";
import { ConvertMessageToCardScreen } from "./convertToCard/ConvertMessageToCardScreen";
import { ReactionList } from "./emoji/ReactionList";
import { LinkPreview } from "./linkPreview/LinkPreview";
import { MessageOptionsModal } from "./options/MessageOptionsModal";

const messageOf = (userId: string) =>
  messagesActions.messageAdded(
    Message.make({ id: "hello", userId, text: "Hello", containerId: "website" }),
    "hello",
  );
const ofAnna = [...appHasStarted, websiteBoard, messageOf("anna")];
const ofMia = [...appHasStarted, messageOf("mia")];

testPresses(<MessageComposer objectId="website" />, appHasStarted, {
  "Message = Good day > Send": messagesActions.onMessageSend("Good day", "website"),
  Send: [],
  "Attach files": messagesActions.onCreateMessagesWithFiles([pickedFile], "website"),
});

const options = <MessageOptionsModal messageId="hello" onClose={doNothing} />;
testPresses(options, ofAnna, {
  "Copy message": "copied:Hello",
  "Convert message to card": "convert_message_to_card",
  "Delete this message > DELETE": messagesActions.onMessageDelete("website", "hello"),
});
testPresses(options, ofMia, { "Delete this message": null });

// An iPhone shows no reactions.
if (!platformInfo) {
  const react = messagesActions.onMessageReactionAdd("hello", ":grinning:");
  const reaction = { id: "smile", messageId: "hello", userId: "mia", emojiCode: ":grinning:" };
  const withReaction = [
    ...ofMia,
    messagesActions.onBatchMessageReactionData([reaction], ["hello"]),
  ];
  testPresses(options, ofMia, { "Add reaction > grinning": react });
  testPresses(<ReactionList messageId="hello" />, withReaction, { "grinning 1": react });
}

const web = "https://vendaro.test";
const page = linkPreviewActions.onFetchLinkMetadataSuccess(web, { title: "Welcome" });
testPresses(<LinkPreview url={web} messageId="hello" />, [...ofMia, page], { Welcome: web });

testPresses(<ConvertMessageToCardScreen messageId="hello" projectId="website" />, ofAnna, {
  "List > Done > Card name = Greet > Convert": messagesActions.onConvertConversationMessageToTask({
    messageId: "hello",
    spaceId: "website",
    listId: "done",
    cardName: "Greet",
  }),
  Cancel: [],
});
