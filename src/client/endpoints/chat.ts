/*
 * Describes the requests for messages, reactions, read and typing marks, files and activities.
 * Paged reads take a cursor from the previous response, empty for the first page, and put it into
 * the query with a limit. Messages and files are written with `put` under an id that the caller
 * supplies, so that id is known before the service answers. Container calls use two path segments,
 * a type and an id, where calls for one message use only its id.
 */
import { get, patch, post, put, remove, type PageCursor } from "./defineEndpoint";
import { path } from "./path";

/**
 * A default limit of 20 applies only when the argument is left out or `undefined`; null would be
 * passed on. To set `fetchAllUnreadMessages`, the fourth argument, and keep that limit, pass
 * `undefined` third. A reaction has its own id in the path and its user in the body, so removing
 * it needs no user id. `updateMessageRead` names the container in the path and one message in the
 * body. The query name `targetUrl` is on the list that `removeUrlSecrets` blanks, so a new name
 * must be added there as well.
 */
export const chat = {
  getMessages: get(
    (containerType: string, containerId: string, page: PageCursor, limit: number = 20) => ({
      path: path`messages/${containerType}/${containerId}`,
      query: { page, limit },
    }),
  ),
  getProjectMessageBoard: get(
    (
      projectId: string,
      page: PageCursor,
      limit: number = 20,
      fetchAllUnreadMessages: boolean = false,
    ) => ({
      path: path`_internal/projects/${projectId}/messageBoard`,
      query: { page, limit, fetchAllUnreadMessages },
    }),
  ),
  getTaskMessageBoard: get(
    (
      taskId: string,
      page: PageCursor,
      limit: number = 20,
      fetchAllUnreadMessages: boolean = false,
    ) => ({
      path: path`_internal/tasks/${taskId}/messageBoard`,
      query: { page, limit, fetchAllUnreadMessages },
    }),
  ),
  sendMessage: put((messageId: string, message: object) => ({
    path: path`messages/${messageId}`,
    body: message,
  })),
  updateMessage: patch((messageId: string, fields: object) => ({
    path: path`messages/${messageId}`,
    body: fields,
  })),
  removeMessage: remove((messageId: string) => ({ path: path`messages/${messageId}` })),
  addMessageReaction: put(
    (messageId: string, userId: string, reactionId: string, emojiCode: string) => ({
      path: path`messages/${messageId}/reactions/${reactionId}`,
      body: { userId, emojiCode },
    }),
  ),
  removeMessageReaction: remove((messageId: string, reactionId: string) => ({
    path: path`messages/${messageId}/reactions/${reactionId}`,
  })),
  getMessagesMetadata: get((containerType: string, containerId: string) => ({
    path: path`messages/${containerType}/${containerId}/metadata`,
  })),
  updateMessageRead: patch((containerType: string, containerId: string, messageId: string) => ({
    path: path`messages/${containerType}/${containerId}/messageRead`,
    body: { messageId },
  })),
  updateMessageKeyPress: patch(
    (containerType: string, containerId: string, keyPressTime: number) => ({
      path: path`messages/${containerType}/${containerId}/messageKeyPress`,
      body: { keyPressTime },
    }),
  ),
  getLinkMetadata: get((targetUrl: string) => ({
    path: path`_internal/linkMetadata`,
    query: { targetUrl },
  })),

  authorizeFileUpload: post((name: string, size: number, organizationId: string) => ({
    path: path`files/signature`,
    body: { name, size, organizationId },
  })),
  createFile: put((fileId: string, file: object) => ({ path: path`files/${fileId}`, body: file })),
  removeFile: remove((fileId: string) => ({ path: path`files/${fileId}` })),
  fetchProjectFiles: get((projectId: string, page: PageCursor, limit: number = 20) => ({
    path: path`_internal/projects/${projectId}/files`,
    query: { page, limit },
  })),
  fetchTaskFiles: get((taskId: string, page: PageCursor, limit: number = 20) => ({
    path: path`_internal/tasks/${taskId}/files`,
    query: { page, limit },
  })),

  getActivities: get(
    (containerType: string, containerId: string, page: PageCursor, limit: number = 20) => ({
      path: path`activities/${containerType}/${containerId}`,
      query: { page, limit },
    }),
  ),
};
