import { takeEvery, takeLatest, type Workflow } from "@/store/effects";
import { messagesActions as actions } from "./actions";
import {
  onFetchMessageBoard,
  onFetchMessageBoardIfDidNotFetchAlready,
  onFetchMessagesMetadata,
} from "./boardWorkflows";
import {
  onConvertConversationMessageToTask,
  onConvertMessageToCardComment,
  onConvertMessageToTask,
} from "./cardWorkflows";
import { onDeleteLinkPreview, onMessageDelete, onMessageEdit } from "./changeWorkflows";
import {
  onRemovePersistentMessageContent,
  onRetrieveLocalStoredNewMessage,
  onUpdateNewMessageContent,
} from "./draftWorkflows";
import { onMessageReactionAdd, onMessageReactionRemove } from "./reactionWorkflows";
import {
  onUpdateMessageKeyPress,
  onUpdateMessageRead,
  onUpdateMessageReadData,
} from "./readWorkflows";
import {
  onCreateMessageAndAttachFile,
  onCreateMessagesWithFiles,
  onMessageSend,
} from "./sendingWorkflows";

export function* messagesWorkflows(): Workflow {
  yield* takeEvery(
    actions.onFetchMessageBoardIfDidNotFetchAlready,
    onFetchMessageBoardIfDidNotFetchAlready,
  );
  yield* takeEvery(actions.onFetchMessageBoard, (query) => onFetchMessageBoard(query));
  yield* takeEvery(actions.onFetchMessagesMetadata, onFetchMessagesMetadata);

  yield* takeEvery(actions.onMessageSend, onMessageSend);
  yield* takeEvery(actions.onCreateMessagesWithFiles, onCreateMessagesWithFiles);
  yield* takeEvery(actions.onCreateMessageAndAttachFile, onCreateMessageAndAttachFile);
  yield* takeEvery(actions.onMessageDelete, onMessageDelete);
  yield* takeLatest(actions.onMessageReactionAdd, onMessageReactionAdd);
  yield* takeEvery(actions.onMessageReactionRemove, onMessageReactionRemove);
  yield* takeEvery(actions.onConvertConversationMessageToTask, onConvertConversationMessageToTask);

  yield* takeLatest(actions.onUpdateMessageRead, onUpdateMessageRead);
  yield* takeEvery(actions.onUpdateMessageReadData, onUpdateMessageReadData);

  // Only the web client dispatches the actions below.
  yield* takeLatest(actions.onUpdateMessageKeyPress, onUpdateMessageKeyPress);
  yield* takeEvery(actions.onMessageEdit, onMessageEdit);
  yield* takeEvery(actions.onDeleteLinkPreview, onDeleteLinkPreview);
  yield* takeEvery(actions.onConvertMessageToTask, onConvertMessageToTask);
  yield* takeEvery(actions.onConvertMessageToCardComment, onConvertMessageToCardComment);
  yield* takeLatest(actions.onUpdateNewMessageContent, onUpdateNewMessageContent);
  yield* takeEvery(actions.onRetrieveLocalStoredNewMessage, onRetrieveLocalStoredNewMessage);
  yield* takeEvery(actions.onRemovePersistentMessageContent, onRemovePersistentMessageContent);
}
