import { useEffect, useEffectEvent } from "react";
import { AppEventEmitter } from "@/client/serviceContainer";

type HeaderButtonEvent = "SaveProfileSettings" | "ChangePassword" | "InviteUserEvent";

/** Calls `onPress` when a header button sends an event. The header can't call a screen directly. */
export function useHeaderButtonPress(event: HeaderButtonEvent, onPress: () => void) {
  const press = useEffectEvent(onPress);
  useEffect(() => {
    const listener = () => press();
    AppEventEmitter.on(event, listener);
    return () => AppEventEmitter.off(event, listener);
  }, [event]);
}
