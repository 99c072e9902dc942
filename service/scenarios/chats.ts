import { addMessage } from "../chat";
import type { Data } from "../Data";
import type { ChatContainer } from "../entities";
import { findProject } from "../spaces";
import { idOf } from "./ids";

/** A chat message. Its time is given as `hours` before now. */
type ChatMessage = readonly [person: string, hours: number, text: string];

/** Adds messages to a chat, oldest first. A message with the text "Hi" has the id `idOf("Hi")`. */
export function addChatMessages(
  data: Data,
  type: ChatContainer["containerType"],
  name: string,
  ...lines: ChatMessage[]
) {
  const containerId = idOf(name);
  const organizationId = findProject(data, containerId)?.organizationId ?? "";
  for (const [person, hours, content] of lines) {
    addMessage(data, {
      id: idOf(content),
      organizationId,
      containerType: type,
      containerId,
      senderId: idOf(person),
      content,
      createdAt: hoursAgo(hours),
      isLinkPreviewEnabled: true,
    });
  }
}

export const hoursAgo = (hours: number) => Date.now() - hours * 3_600_000;
