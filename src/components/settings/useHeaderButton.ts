import { useEffect, useEffectEvent } from "react";
import { AppEventEmitter } from "@/client/serviceContainer";

type ButtonEvent = "SaveProfileSettings" | "ChangePassword" | "InviteUserEvent";

/** Hears the button in the header of a screen, which is drawn apart from it. */
export function useHeaderButton(event: ButtonEvent, onPress: () => void) {
  const press = useEffectEvent(onPress);
  useEffect(() => {
    const listener = () => press();
    AppEventEmitter.on(event, listener);
    return () => AppEventEmitter.off(event, listener);
  }, [event]);
}
