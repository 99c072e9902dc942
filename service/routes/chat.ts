import { canUserSee, getVisible } from "../access";
import {
  addMessage,
  getLastReadMessageId,
  getReadMark,
  markChatAsRead,
  getNextMessageTime,
  getMessagePage,
} from "../chat";
import { createLinkId, type ChatContainer, type Message } from "../entities";
import {
  flag,
  listOf,
  checkNewId,
  oneOf,
  parseFields,
  parsePartialFields,
  text,
  time,
} from "../fields";
import { createLinkPreview } from "../linkPreview";
import { archiveMessageNotifications } from "../notifications";
import { forbidden, notFound } from "../Refusal";
import { routes, type Call } from "../routing";

const parseChatType = oneOf<ChatContainer["containerType"]>("project", "task");

export const chatRoutes = routes({
  "GET _internal/projects/{projectId}/messageBoard": (call) =>
    createMessageBoardResponse(call, getVisibleChat(call, "project", call.params.projectId)),
  "GET _internal/tasks/{taskId}/messageBoard": (call) =>
    createMessageBoardResponse(call, getVisibleChat(call, "task", call.params.taskId)),

  "PUT messages/{messageId}": (call) => {
    const { data, person, params, body } = call;
    const { containerType, containerId } = parseFields(body, {
      containerType: parseChatType,
      containerId: text,
    });
    const chat = getVisibleChat(call, containerType, containerId);
    const fields = parsePartialFields(body, {
      content: text,
      isLinkPreviewEnabled: flag,
      attachments: listOf(text),
    });
    return addMessage(
      data,
      {
        ...chat,
        id: checkNewId(data, "message", params.messageId),
        senderId: person.id,
        content: fields.content ?? "",
        createdAt: getNextMessageTime(data, containerId),
        isLinkPreviewEnabled: fields.isLinkPreviewEnabled ?? true,
      },
      fields.attachments?.map((fileId) => getVisible(call, "file", fileId).id),
    );
  },

  "PATCH messages/{messageId}": (call) => {
    const { id } = getOwnMessage(call);
    const fields = parsePartialFields(call.body, { content: text, isLinkPreviewEnabled: flag });
    return call.data.update("message", id, {
      ...fields,
      ...(fields.content !== undefined && { editedAt: Date.now(), editorId: call.person.id }),
    });
  },

  "DELETE messages/{messageId}": (call) => {
    const { data } = call;
    const message = getOwnMessage(call);
    const messageId = message.id;
    for (const kind of ["messageAttachment", "messageReaction"] as const) {
      for (const { id } of data.filter(kind, { messageId })) data.remove(kind, id);
    }
    data.remove("message", messageId);
    archiveMessageNotifications(data, message);
  },

  "PUT messages/{messageId}/reactions/{reactionId}": (call) => {
    const { data, person, params, body } = call;
    const { id: messageId } = getVisible(call, "message", params.messageId);
    return data.insert("messageReaction", {
      ...parseFields(body, { emojiCode: text }),
      id: checkNewId(data, "messageReaction", params.reactionId),
      messageId,
      userId: person.id,
    });
  },

  "DELETE messages/{messageId}/reactions/{reactionId}": (call) => {
    const { id, userId } = getVisible(call, "messageReaction", call.params.reactionId);
    if (userId !== call.person.id) throw forbidden();
    call.data.remove("messageReaction", id);
  },

  // Last read messages, and typing indicators

  "GET messages/{containerType}/{containerId}/metadata": (call) => {
    const { data, params } = call;
    const { containerType, containerId } = getVisibleChat(
      call,
      params.containerType,
      params.containerId,
    );
    const owner = { [`${containerType}Id`]: containerId };
    return {
      lastRead: data.filter("messageRead", { containerId }).map((mark) => ({
        ...owner,
        userId: mark.userId,
        messageId: getLastReadMessageId(data, mark),
      })),
      lastKeyPress: data
        .filter("messageKeyPress", { containerId })
        .map(({ userId, timestamp }) => ({ ...owner, userId, timestamp })),
    };
  },

  "PATCH messages/{containerType}/{containerId}/messageRead": (call) => {
    const { messageId } = parseFields(call.body, { messageId: text });
    const message = getVisible(call, "message", messageId);
    if (message.containerId !== call.params.containerId) throw notFound();
    markChatAsRead(call.data, call.person.id, message);
  },

  "PATCH messages/{containerType}/{containerId}/messageKeyPress": (call) => {
    const { data, person, params, body } = call;
    const { containerType, containerId } = getVisibleChat(
      call,
      params.containerType,
      params.containerId,
    );
    data.put("messageKeyPress", {
      id: createLinkId(containerId, person.id),
      containerType,
      containerId,
      userId: person.id,
      timestamp: parseFields(body, { keyPressTime: time }).keyPressTime,
    });
  },

  "GET _internal/linkMetadata": ({ query }) => createLinkPreview(query.get("targetUrl") ?? ""),
});

/** Returns the requested chat and its workspace, if the user may see them. */
function getVisibleChat(call: Call, type: string, id: string) {
  const containerType = parseChatType(type);
  const projectId = containerType === "task" ? getVisible(call, "task", id).projectId : id;
  const { organizationId } = getVisible(call, "project", projectId);
  return { containerType, containerId: id, organizationId };
}

function createMessageBoardResponse(call: Call, { containerId }: ChatContainer) {
  const { data, person, query } = call;
  const { messages, activities, nextPage } = getMessagePage(data, containerId, person.id, query);
  const ids = messages.map(({ id }) => id);
  const attachments = ids.flatMap((messageId) => data.filter("messageAttachment", { messageId }));
  const mark = getReadMark(data, containerId, person.id);
  const lastReadId = mark && getLastReadMessageId(data, mark);
  return {
    messages,
    reactions: ids.flatMap((messageId) => data.filter("messageReaction", { messageId })),
    attachments,
    files: attachments.flatMap(({ fileId: id }) => data.filter("file", { id, status: "exists" })),
    taskSourceDataByMessageIds: getCardsByMessageId(call, ids),
    activities,
    activityTargetIds: Object.fromEntries(activities.map(({ id, targetId }) => [id, targetId])),
    changedProps: activities.flatMap(({ changedProps }) => changedProps),
    ...(lastReadId && { lastRead: { userId: person.id, messageId: lastReadId } }),
    nextPage,
  };
}

/** Returns the visible cards that were created from messages, by message id. */
const getCardsByMessageId = ({ data, person }: Call, messageIds: readonly string[]) =>
  Object.fromEntries(
    messageIds.flatMap((sourceMessageId) => {
      const card = data.find("task", { sourceMessageId });
      return card && canUserSee(data, person.id, "task", card)
        ? [[sourceMessageId, { taskId: card.id, projectId: card.projectId }]]
        : [];
    }),
  );

/** Returns the requested message. Refuses the request if another user has sent the message. */
function getOwnMessage(call: Call<"messageId">): Message {
  const message = getVisible(call, "message", call.params.messageId);
  if (message.senderId !== call.person.id) throw forbidden();
  return message;
}
