import { useSyncExternalStore } from "react";
import { onWakeUp } from "@/platform/wakeUps";

/** Returns a value that depends on the date, such as "Today", and updates it on the next day. */
export const useDaily = <Value extends string | undefined>(find: () => Value): Value =>
  useSyncExternalStore(onWakeUp, find);
