import { useEffect } from "react";
import { filesSelectors } from "@/models/chat/files/selectors";
import { hasUnsavedText } from "@/models/chat/messages/hasUnsavedText";
import { restartApp } from "@/platform/restart";
import { onTimeZoneChange } from "@/platform/timeZone";
import { editsActions } from "@/store/edits/actions";
import { outbox } from "@/store/edits/outbox";
import type { RootState } from "@/store/rootState";
import { useStore } from "@/store/views";

/**
 * Restarts the app if the user returns to it in another time zone, because the JavaScript engine
 * reads the time zone only when it starts. Does not restart while anything is unsent.
 */
export function useRestartInNewTimeZone(): void {
  const store = useStore();
  useEffect(
    () =>
      onTimeZoneChange(() => {
        store.dispatch(editsActions.onSendDebounced());
        // Wait until the debounced edits are in the outbox.
        setTimeout(() => !hasUnsentData(store.getState()) && void restartApp());
      }),
    [store],
  );
}

const hasUnsentData = (state: RootState) =>
  !outbox.isEmpty || hasUnsavedText(state) || filesSelectors.selectFileInUploadName(state) !== null;
