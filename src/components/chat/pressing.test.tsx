import { Map as Table } from "immutable";
import { Config } from "@/client/serviceContainer";
import { createAccessDeniedAction } from "@/components/common/createAccessDeniedAction";
import { doNothing } from "@/components/common/doNothing";
import { filesActions } from "@/models/chat/files/actions";
import { linkPreviewActions } from "@/models/chat/linkPreviews/actions";
import { messagesActions } from "@/models/chat/messages/actions";
import { Message } from "@/models/chat/messages/Message";
import { isIOS } from "@/platform/platformInfo";
import { modalsActions } from "@/store/modals/actions";
import { requestActions } from "@/store/requests/actions";
import { pickedFile, testPresses } from "../../../test/press";
import {
  appStartedActions,
  createFirstSpaceActions,
  websiteBoardAction,
} from "../../../test/startActions";
import { AttachmentMessage } from "./attachments/AttachmentMessage";
import { MessageComposer } from "./composer/MessageComposer";
import { ConvertMessageToCardScreen } from "./convertToCard/ConvertMessageToCardScreen";
import { ReactionList } from "./emoji/ReactionList";
import { LinkPreview } from "./linkPreview/LinkPreview";
import { MessageList } from "./list/MessageList";
import { messagePageSize } from "./list/useChatWindow";
import { MessageOptionsModal } from "./options/MessageOptionsModal";
import { InternalLink } from "./text/InternalLink";

// The chat is rendered without a navigator here, so replace the hook that needs one.
jest.mock("./list/useIsInFront", () => ({ useIsInFront: () => true }));

const createMessageAction = (userId: string) =>
  messagesActions.messageAdded(
    Message.make({ id: "hello", userId, text: "Hello", containerId: "website" }),
    "hello",
  );
const stateWithOwnMessage = [...appStartedActions, websiteBoardAction, createMessageAction("anna")];
const stateWithOtherMessage = [...appStartedActions, createMessageAction("mia")];

testPresses(<MessageComposer objectId="website" />, appStartedActions, {
  "Message = Good day > Send": messagesActions.onMessageSend("Good day", "website"),
  Send: [],
  "Attach files": messagesActions.onCreateMessagesWithFiles([pickedFile], "website"),
});

const failedFetchAction = requestActions.onSetRequestStatus(
  "initiallyFetchChatItems",
  "website",
  "FAILURE",
);
const storedMessageAction = messagesActions.onBatchMessagesData(
  [{ id: "hello", userId: "mia", containerId: "website", text: "Hello" }],
  Table([["hello", 1]]),
);
for (const chat of [[], [storedMessageAction]]) {
  testPresses(
    <MessageList objectId="website" objectType="project" onMessageLongPress={doNothing} />,
    [...appStartedActions, ...chat, failedFetchAction],
    {
      Retry: messagesActions.onFetchMessageBoardIfDidNotFetchAlready(
        "website",
        messagePageSize,
        "project",
      ),
    },
  );
}

const options = <MessageOptionsModal messageId="hello" onClose={doNothing} />;
testPresses(options, stateWithOwnMessage, {
  "Copy message": "copied:Hello",
  "Convert message to card": "convert_message_to_card",
  "Delete this message > DELETE": messagesActions.onMessageDelete("website", "hello"),
});
testPresses(options, stateWithOtherMessage, { "Delete this message": null });

// The app shows no reactions on iOS.
if (!isIOS) {
  const react = messagesActions.onMessageReactionAdd("hello", ":grinning:");
  const reaction = { id: "smile", messageId: "hello", userId: "mia", emojiCode: ":grinning:" };
  const withReaction = [
    ...stateWithOtherMessage,
    messagesActions.onBatchMessageReactionData([reaction], ["hello"]),
  ];
  testPresses(options, stateWithOtherMessage, { "Add reaction > grinning": react });
  testPresses(<ReactionList messageId="hello" />, withReaction, { "grinning 1": react });
}

const url = "https://me.png";
const photoAction = filesActions.onBatchFilesData([
  { id: "photo", name: "me.png", contentType: "image/png", url },
]);
testPresses(<AttachmentMessage messageId="hello" attachmentId="photo" />, [photoAction], {
  "me.png": modalsActions.onOpenModal("MOBILE_IMAGE_VIEW_MODAL", { fileUrl: url }),
});

const pageUrl = "https://vendaro.test";
const page = linkPreviewActions.onFetchLinkMetadataSuccess(pageUrl, { title: "Welcome" });
testPresses(<LinkPreview url={pageUrl} messageId="hello" />, [...stateWithOtherMessage, page], {
  Welcome: pageUrl,
});

const gardenId = "0f3b1a2c-1111-2222-3333-444455556666";
const gardenUrl = `https://${Config.webAppHost}/projects/${gardenId}`;
const link = <InternalLink text="Garden" target={gardenUrl} onLongPress={undefined} />;
testPresses(link, [...appStartedActions, ...createFirstSpaceActions({ id: gardenId })], {
  Garden: "project",
});
testPresses(link, appStartedActions, { Garden: createAccessDeniedAction("space") });

testPresses(
  <ConvertMessageToCardScreen messageId="hello" projectId="website" />,
  stateWithOwnMessage,
  {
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
  },
);
