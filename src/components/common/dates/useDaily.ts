import { useSyncExternalStore } from "react";
import { onWakeUp } from "@/platform/wakeUps";

/** Gives what depends on the present day, such as "Today", and draws the view again when that is over. */
export const useDaily = <Value extends string | undefined>(find: () => Value): Value =>
  useSyncExternalStore(onWakeUp, find);
