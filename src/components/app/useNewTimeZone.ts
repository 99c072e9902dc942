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
 * Restarts the app if the user returns to it in another time zone, because the JavaScript engine
 * reads the time zone only when it starts. If anything is unsent, this waits until the next return.
 */
export function useNewTimeZone(): void {
  const store = useStore();
  useEffect(
    () =>
      onReturnElsewhere(() => {
        store.dispatch(editsActions.onSendDebounced());
        // Wait until the debounced edits are in the outbox.
        setTimeout(() => !isAnythingUnsent(store.getState()) && void restartApp());
      }),
    [store],
  );
}

const isAnythingUnsent = (state: RootState) =>
  !outbox.isEmpty ||
  isAnythingTyped(state) ||
  filesSelectors.selectFileInUploadName(state) !== null;
