import { Config } from "@/client/serviceContainer";
import { ProjectTabName } from "@/models/spaces/projects/projectEnums";

/** Whether a tap may open the link. Other URLs could start other apps, so they stay plain text. */
export const isSafeLink = (target: string): boolean => /^(?:https?:\/\/|mailto:)/i.test(target);

/** Whether the link leads to the web client. This app then opens the card or space itself. */
export const isInternalLink = (target: string): boolean =>
  /^https?:\/\/([^/?#]*)/i.exec(target)?.[1]?.toLowerCase() === Config.webAppHost;

const uuidPattern = "[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}";
const cardLinkPattern = new RegExp(`[?&]taskId=(${uuidPattern})(?:[&#]|$)`, "i");
const spaceLinkPattern = new RegExp(`/projects/(${uuidPattern})(/kanban)?`, "i");

/** Returns the ID of the card to which an internal link leads, or undefined if there is none. */
export const findLinkedCardId = (target: string) => cardLinkPattern.exec(target)?.[1];

/** Returns the space and tab to which an internal link leads, or undefined if there is none. */
export function findLinkedSpace(target: string) {
  const [, projectId, board] = spaceLinkPattern.exec(target) ?? [];
  return projectId && { projectId, selectedTab: ProjectTabName[board ? "BOARD" : "CHAT"] };
}
