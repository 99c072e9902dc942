import type { Map as Table } from "immutable";
import type { Ids } from "../../../store/lists";
import { ChatNotificationSettingsType } from "../../live/notifications/notificationEnums";
import type { Project } from "./Project";

/**
 * By name, muted spaces after the others. Names are compared by code and not by the rules of a
 * language, so that the order is the same on every phone.
 */
export function sortSpaces(
  projectIds: Ids,
  projectsData: Table<string, Project>,
  notificationLevels: Table<string, ChatNotificationSettingsType>,
): Ids {
  const nameOf = (id: string) => (projectsData.get(id)?.name ?? "").toUpperCase();
  const isMuted = (id: string) =>
    notificationLevels.get(id) === ChatNotificationSettingsType.NOTHING;
  const byName = [...projectIds].sort((a, b) => {
    const [first, second] = [nameOf(a), nameOf(b)];
    if (first === second) return 0;
    return first < second ? -1 : 1;
  });
  return [...byName.filter((id) => !isMuted(id)), ...byName.filter(isMuted)];
}
