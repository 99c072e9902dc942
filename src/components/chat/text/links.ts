import { Config } from "@/client/serviceContainer";
import { ProjectTabName } from "@/models/spaces/projects/projectEnums";

/** Other addresses could start something on the phone: they are shown as text. */
export const isSafeLink = (target: string): boolean => /^(?:https?:\/\/|mailto:)/i.test(target);

/** Whether it leads to the web client, so that the app shows what is there. */
export const isInternalLink = (target: string): boolean =>
  /^https?:\/\/([^/?#]*)/i.exec(target)?.[1]?.toLowerCase() === Config.webAppHost;

const uuid = "[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}";
const card = new RegExp(`[?&]taskId=(${uuid})(?:[&#]|$)`, "i");
const space = new RegExp(`/projects/(${uuid})(/kanban)?`, "i");

/** The card to which an internal link leads, if it is one to a card. */
export const findLinkedCardId = (target: string) => card.exec(target)?.[1];

/** The same for the tab of a space. */
export function findLinkedSpace(target: string) {
  const [, projectId, board] = space.exec(target) ?? [];
  return projectId && { projectId, selectedTab: ProjectTabName[board ? "BOARD" : "CHAT"] };
}
