import type { Data } from "../../Data";
import { writeHistory } from "../../history";
import { notifyAboutChanges } from "../../changeNotifications";
import { hoursAgo } from "../chats";
import { idOf } from "../ids";

/** Age in hours above which all messages and notifications count as read. */
export const READ_AFTER_HOURS = 8;

/** Makes a change as if a user had made it some hours ago, with history and notifications. */
export function makePastChange(data: Data, who: string, hours: number, work: () => unknown) {
  const now = Date.now();
  data.runTransaction(
    (changes) => {
      work();
      writeHistory(data, idOf(who), changes);
      notifyAboutChanges(data, idOf(who), changes);
    },
    () => {},
  );
  const createdAt = hoursAgo(hours);
  for (const kind of ["activity", "notification"] as const) {
    for (const entry of data.filter(kind, {})) {
      if (entry.createdAt < now) continue;
      data.update(kind, entry.id, { createdAt });
      if (kind === "notification" && hours > READ_AFTER_HOURS) {
        data.update(kind, entry.id, { readAt: createdAt + 600_000 });
      }
    }
  }
}
