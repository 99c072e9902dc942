import type { Data } from "../../Data";
import { writeHistory } from "../../history";
import { tellPeople } from "../../notices";
import { hoursAgo } from "../chats";
import { idOf } from "../ids";

/** In hours: everybody has read what is older, in chats and in the notification center. */
export const READ = 8;

/** Lets somebody do something some hours ago: it stands in the histories, and others were told. */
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
