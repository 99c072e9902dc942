import { maySee, see } from "../access";
import { addMessage, lastReadOf, markOf, markRead, nextTime, pageOf } from "../chat";
import { linkId, type Chat, type Message } from "../entities";
import { flag, listOf, newId, oneOf, readAll, readFields, text, time } from "../fields";
import { previewOf } from "../linkPreview";
import { withdraw } from "../notifications";
import { forbidden, notFound } from "../Refusal";
import { routes, type Call } from "../routing";

const chatType = oneOf<Chat["containerType"]>("project", "task");

export const chatRoutes = routes({
  "GET _internal/projects/{projectId}/messageBoard": (call) =>
    boardOf(call, seeChat(call, "project", call.params.projectId)),
  "GET _internal/tasks/{taskId}/messageBoard": (call) =>
    boardOf(call, seeChat(call, "task", call.params.taskId)),

  "PUT messages/{messageId}": (call) => {
    const { data, person, params, body } = call;
    const { containerType, containerId } = readAll(body, {
      containerType: chatType,
      containerId: text,
    });
    const chat = seeChat(call, containerType, containerId);
    const fields = readFields(body, {
      content: text,
      isLinkPreviewEnabled: flag,
      attachments: listOf(text),
    });
    return addMessage(
      data,
      {
        ...chat,
        id: newId(data, "message", params.messageId),
        senderId: person.id,
        content: fields.content ?? "",
        createdAt: nextTime(data, containerId),
        isLinkPreviewEnabled: fields.isLinkPreviewEnabled ?? true,
      },
      fields.attachments?.map((fileId) => see(call, "file", fileId).id),
    );
  },

  "PATCH messages/{messageId}": (call) => {
    const { id } = ownMessage(call);
    const fields = readFields(call.body, { content: text, isLinkPreviewEnabled: flag });
    return call.data.update("message", id, {
      ...fields,
      ...(fields.content !== undefined && { editedAt: Date.now(), editorId: call.person.id }),
    });
  },

  "DELETE messages/{messageId}": (call) => {
    const { data } = call;
    const message = ownMessage(call);
    const messageId = message.id;
    for (const kind of ["messageAttachment", "messageReaction"] as const) {
      for (const { id } of data.filter(kind, { messageId })) data.remove(kind, id);
    }
    data.remove("message", messageId);
    withdraw(data, message);
  },

  "PUT messages/{messageId}/reactions/{reactionId}": (call) => {
    const { data, person, params, body } = call;
    const { id: messageId } = see(call, "message", params.messageId);
    return data.insert("messageReaction", {
      ...readAll(body, { emojiCode: text }),
      id: newId(data, "messageReaction", params.reactionId),
      messageId,
      userId: person.id,
    });
  },

  "DELETE messages/{messageId}/reactions/{reactionId}": (call) => {
    const { id, userId } = see(call, "messageReaction", call.params.reactionId);
    if (userId !== call.person.id) throw forbidden();
    call.data.remove("messageReaction", id);
  },

  // Read marks and typing indicators

  "GET messages/{containerType}/{containerId}/metadata": (call) => {
    const { data, params } = call;
    const { containerType, containerId } = seeChat(call, params.containerType, params.containerId);
    const owner = { [`${containerType}Id`]: containerId };
    return {
      lastRead: data
        .filter("messageRead", { containerId })
        .map((mark) => ({ ...owner, userId: mark.userId, messageId: lastReadOf(data, mark) })),
      lastKeyPress: data
        .filter("messageKeyPress", { containerId })
        .map(({ userId, timestamp }) => ({ ...owner, userId, timestamp })),
    };
  },

  "PATCH messages/{containerType}/{containerId}/messageRead": (call) => {
    const { messageId } = readAll(call.body, { messageId: text });
    const message = see(call, "message", messageId);
    if (message.containerId !== call.params.containerId) throw notFound();
    markRead(call.data, call.person.id, message);
  },

  "PATCH messages/{containerType}/{containerId}/messageKeyPress": (call) => {
    const { data, person, params, body } = call;
    const { containerType, containerId } = seeChat(call, params.containerType, params.containerId);
    data.put("messageKeyPress", {
      id: linkId(containerId, person.id),
      containerType,
      containerId,
      userId: person.id,
      timestamp: readAll(body, { keyPressTime: time }).keyPressTime,
    });
  },

  "GET _internal/linkMetadata": ({ query }) => previewOf(query.get("targetUrl") ?? ""),
});

/** Returns the requested chat and its workspace, if the user may see them. */
function seeChat(call: Call, type: string, id: string) {
  const containerType = chatType(type);
  const projectId = containerType === "task" ? see(call, "task", id).projectId : id;
  const { organizationId } = see(call, "project", projectId);
  return { containerType, containerId: id, organizationId };
}

function boardOf(call: Call, { containerId }: Chat) {
  const { data, person, query } = call;
  const { messages, activities, nextPage } = pageOf(data, containerId, person.id, query);
  const ids = messages.map(({ id }) => id);
  const attachments = ids.flatMap((messageId) => data.filter("messageAttachment", { messageId }));
  const mark = markOf(data, containerId, person.id);
  const lastReadId = mark && lastReadOf(data, mark);
  return {
    messages,
    reactions: ids.flatMap((messageId) => data.filter("messageReaction", { messageId })),
    attachments,
    files: attachments.flatMap(({ fileId: id }) => data.filter("file", { id, status: "exists" })),
    taskSourceDataByMessageIds: cardsFrom(call, ids),
    activities,
    activityTargetIds: Object.fromEntries(activities.map(({ id, targetId }) => [id, targetId])),
    changedProps: activities.flatMap(({ changedProps }) => changedProps),
    ...(lastReadId && { lastRead: { userId: person.id, messageId: lastReadId } }),
    nextPage,
  };
}

/** Returns the visible cards that were created from messages, by message id. */
const cardsFrom = ({ data, person }: Call, messageIds: readonly string[]) =>
  Object.fromEntries(
    messageIds.flatMap((sourceMessageId) => {
      const card = data.find("task", { sourceMessageId });
      return card && maySee(data, person.id, "task", card)
        ? [[sourceMessageId, { taskId: card.id, projectId: card.projectId }]]
        : [];
    }),
  );

/** Returns the requested message. Refuses the request if another user has sent the message. */
function ownMessage(call: Call<"messageId">): Message {
  const message = see(call, "message", call.params.messageId);
  if (message.senderId !== call.person.id) throw forbidden();
  return message;
}
