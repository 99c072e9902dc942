/** Identifies the chat of a space or conversation (type "project") or of a card (type "task"). */
export interface ChatContainer {
  readonly containerType: "project" | "task";
  readonly containerId: string;
}

export interface Message extends ChatContainer {
  readonly id: string;
  readonly organizationId: string;
  readonly senderId: string;
  readonly content: string;
  /** Unique within a chat, because the app requests older messages by this time. */
  readonly createdAt: number;
  readonly editedAt: number | null;
  readonly editorId: string | null;
  readonly isLinkPreviewEnabled: boolean;
}

export interface MessageAttachment {
  readonly id: string;
  readonly messageId: string;
  readonly fileId: string;
}

export interface MessageReaction {
  readonly id: string;
  readonly messageId: string;
  readonly userId: string;
  readonly emojiCode: string;
}

/** The last message that a user has read in a chat. The message may have been deleted since. */
export interface MessageRead extends ChatContainer {
  readonly id: string;
  readonly userId: string;
  readonly messageId: string;
  /** Id of the user who sent the message. */
  readonly messageUserId: string;
  readonly messageCreatedAt: number;
  /** Time when the user read the message. */
  readonly timestamp: number;
}

/** The last time when a user typed in a chat. */
export interface MessageKeyPress extends ChatContainer {
  readonly id: string;
  readonly userId: string;
  readonly timestamp: number;
}
