import type { Map as Table } from "immutable";
import { ChatNotificationSettingsType } from "@/models/notifications/notificationEnums";
import type { Project } from "@/models/spaces/projects/Project";
import type { Ids } from "@/store/lists";
import { compareTexts } from "@/store/texts";

/** Sorts spaces by name, with muted spaces last. */
export function sortSpaces(
  projectIds: Ids,
  projectsData: Table<string, Project>,
  notificationLevels: Table<string, ChatNotificationSettingsType>,
): Ids {
  const nameOf = (id: string) => (projectsData.get(id)?.name ?? "").toUpperCase();
  const isMuted = (id: string) =>
    notificationLevels.get(id) === ChatNotificationSettingsType.NOTHING;
  const byName = [...projectIds].sort((a, b) => compareTexts(nameOf(a), nameOf(b)));
  return [...byName.filter((id) => !isMuted(id)), ...byName.filter(isMuted)];
}
