import { useSyncExternalStore } from "react";
import { onRetrySignal } from "@/platform/retrySignal";

/** Returns a value that depends on the date, such as "Today", and updates it on the next day. */
export const useDateDependentValue = <Value extends string | undefined>(find: () => Value): Value =>
  useSyncExternalStore(onRetrySignal, find);
