import type { Data } from "../../Data";
import { writeHistory } from "../../history";
import { tellPeople } from "../../notices";
import { hoursAgo } from "../chats";
import { idOf } from "../ids";

/** Age in hours above which all messages and notifications count as read. */
export const READ = 8;

/** Makes a change as if a user had made it some hours ago, with history and notifications. */
export function happen(data: Data, who: string, hours: number, work: () => unknown) {
  const now = Date.now();
  data.together(
    (changes) => {
      work();
      writeHistory(data, idOf(who), changes);
      tellPeople(data, idOf(who), changes);
    },
    () => {},
  );
  const createdAt = hoursAgo(hours);
  for (const kind of ["activity", "notification"] as const) {
    for (const entry of data.filter(kind, {})) {
      if (entry.createdAt < now) continue;
      data.update(kind, entry.id, { createdAt });
      if (kind === "notification" && hours > READ) {
        data.update(kind, entry.id, { readAt: createdAt + 600_000 });
      }
    }
  }
}
