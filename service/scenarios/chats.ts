import { addMessage } from "../chat";
import type { Data } from "../Data";
import type { Chat } from "../entities";
import { projectOf } from "../spaces";
import { idOf } from "./ids";

/** Who wrote what, and how many hours ago. */
type Line = readonly [person: string, hours: number, text: string];

/** Fills a chat; the oldest line comes first. A message has the id of its text. */
export function addChat(data: Data, type: Chat["containerType"], name: string, ...lines: Line[]) {
  const containerId = idOf(name);
  const organizationId = projectOf(data, containerId)?.organizationId ?? "";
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
