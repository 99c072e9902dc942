import { useEffect } from "react";
import { filesSelectors } from "@/models/chat/files/selectors";
import { isAnythingTyped } from "@/models/chat/messages/isAnythingTyped";
import { restartApp } from "@/platform/restart";
import { onReturnElsewhere } from "@/platform/timeZone";
import { editsActions } from "@/store/edits/actions";
import { outbox } from "@/store/edits/outbox";
import type { RootState } from "@/store/rootState";
import { useStore } from "@/store/views";

/**
 * Shows the times of where the person is. The phone's engine learns the time zone only at the start, so
 * the app starts anew, at the next return at which that costs nothing.
 */
export function useNewTimeZone(): void {
  const store = useStore();
  useEffect(
    () =>
      onReturnElsewhere(() => {
        store.dispatch(editsActions.onSendWaiting());
        // Only then are they in the outbox.
        setTimeout(() => !isAnythingUnsent(store.getState()) && void restartApp());
      }),
    [store],
  );
}

const isAnythingUnsent = (state: RootState) =>
  !outbox.isEmpty ||
  isAnythingTyped(state) ||
  filesSelectors.selectFileInUploadName(state) !== null;
