/** Whose chat something belongs to: a space's or conversation's ("project"), or a card's. */
export interface Chat {
  readonly containerType: "project" | "task";
  readonly containerId: string;
}

export interface Message extends Chat {
  readonly id: string;
  readonly organizationId: string;
  readonly senderId: string;
  readonly content: string;
  /** No two messages of a chat have the same time. */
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

/** How far a person has read a chat. The message may be gone by now. */
export interface MessageRead extends Chat {
  readonly id: string;
  readonly userId: string;
  readonly messageId: string;
  /** Who wrote the message, and when. */
  readonly messageUserId: string;
  readonly messageCreatedAt: number;
  /** When it was read. */
  readonly timestamp: number;
}

/** When a person last typed in a chat. */
export interface MessageKeyPress extends Chat {
  readonly id: string;
  readonly userId: string;
  readonly timestamp: number;
}
