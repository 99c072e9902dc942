import { useEffect, useEffectEvent } from "react";
import { AppEventEmitter } from "@/client/serviceContainer";

type HeaderButtonEvent = "SaveProfileSettings" | "ChangePassword" | "InviteUserEvent";

/**
 * Calls `onPress` when the user presses a button in the screen's header. The header is not a child
 * of the screen, so the button sends an event.
 */
export function useHeaderButtonPress(event: HeaderButtonEvent, onPress: () => void) {
  const press = useEffectEvent(onPress);
  useEffect(() => {
    const listener = () => press();
    AppEventEmitter.on(event, listener);
    return () => AppEventEmitter.off(event, listener);
  }, [event]);
}
