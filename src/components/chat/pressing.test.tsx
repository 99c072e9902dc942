import { Map as Table } from "immutable";
import { Config } from "@/client/serviceContainer";
import { denyAccessTo } from "@/components/common/denyAccessTo";
import { doNothing } from "@/components/common/doNothing";
import { filesActions } from "@/models/chat/files/actions";
import { linkPreviewActions } from "@/models/chat/linkPreviews/actions";
import { messagesActions } from "@/models/chat/messages/actions";
import { Message } from "@/models/chat/messages/Message";
import { isIPhone } from "@/platform/platformInfo";
import { modalsActions } from "@/store/modals/actions";
import { requestActions } from "@/store/requests/actions";
import { pickedFile, testPresses } from "../../../test/press";
import { appHasStarted, beginsIn, websiteBoard } from "../../../test/start";
import { AttachmentMessage } from "./attachments/AttachmentMessage";
import { MessageComposer } from "./composer/MessageComposer";
import { ConvertMessageToCardScreen } from "./convertToCard/ConvertMessageToCardScreen";
import { ReactionList } from "./emoji/ReactionList";
import { LinkPreview } from "./linkPreview/LinkPreview";
import { MessageList } from "./list/MessageList";
import { pageSize } from "./list/useChatWindow";
import { MessageOptionsModal } from "./options/MessageOptionsModal";
import { InternalLink } from "./text/InternalLink";

// The chat is rendered without a navigator here, so replace the hook that needs one.
jest.mock("./list/useIsInFront", () => ({ useIsInFront: () => true }));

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

const hasFailed = requestActions.onSetRequestStatus(
  "initiallyFetchChatItems",
  "website",
  "FAILURE",
);
const written = messagesActions.onBatchMessagesData(
  [{ id: "hello", userId: "mia", containerId: "website", text: "Hello" }],
  Table([["hello", 1]]),
);
for (const chat of [[], [written]]) {
  testPresses(
    <MessageList objectId="website" objectType="project" onMessageLongPress={doNothing} />,
    [...appHasStarted, ...chat, hasFailed],
    {
      Retry: messagesActions.onFetchMessageBoardIfDidNotFetchAlready(
        "website",
        pageSize,
        "project",
      ),
    },
  );
}

const options = <MessageOptionsModal messageId="hello" onClose={doNothing} />;
testPresses(options, ofAnna, {
  "Copy message": "copied:Hello",
  "Convert message to card": "convert_message_to_card",
  "Delete this message > DELETE": messagesActions.onMessageDelete("website", "hello"),
});
testPresses(options, ofMia, { "Delete this message": null });

// The app shows no reactions on iOS.
if (!isIPhone) {
  const react = messagesActions.onMessageReactionAdd("hello", ":grinning:");
  const reaction = { id: "smile", messageId: "hello", userId: "mia", emojiCode: ":grinning:" };
  const withReaction = [
    ...ofMia,
    messagesActions.onBatchMessageReactionData([reaction], ["hello"]),
  ];
  testPresses(options, ofMia, { "Add reaction > grinning": react });
  testPresses(<ReactionList messageId="hello" />, withReaction, { "grinning 1": react });
}

const url = "https://me.png";
const photo = filesActions.onBatchFilesData([
  { id: "photo", name: "me.png", contentType: "image/png", url },
]);
testPresses(<AttachmentMessage messageId="hello" attachmentId="photo" />, [photo], {
  "me.png": modalsActions.onOpenModal("MOBILE_IMAGE_VIEW_MODAL", { fileUrl: url }),
});

const web = "https://vendaro.test";
const page = linkPreviewActions.onFetchLinkMetadataSuccess(web, { title: "Welcome" });
testPresses(<LinkPreview url={web} messageId="hello" />, [...ofMia, page], { Welcome: web });

const gardenId = "0f3b1a2c-1111-2222-3333-444455556666";
const garden = `https://${Config.webAppHost}/projects/${gardenId}`;
const link = <InternalLink text="Garden" target={garden} onLongPress={undefined} />;
testPresses(link, [...appHasStarted, ...beginsIn({ id: gardenId })], { Garden: "project" });
testPresses(link, appHasStarted, { Garden: denyAccessTo("space") });

testPresses(<ConvertMessageToCardScreen messageId="hello" projectId="website" />, ofAnna, {
  "List > Done > Card name = Greet > Convert": [
    messagesActions.onConvertConversationMessageToTask({
      messageId: "hello",
      spaceId: "website",
      listId: "done",
      cardName: "Greet",
    }),
    "back",
  ],
  Cancel: "back",
});
