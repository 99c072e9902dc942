import { useLayoutEffect } from "react";
import { sortedSpacesSelectors } from "@/models/spaces/finding/sortedSpacesSelectors";
import { useIsFocused } from "@/platform/navigators";
import { useSelector, useStore } from "@/store/views";
import { openFirstProject } from "./openFirstProject";
import { selectIsReady } from "./readiness";
import { SplashView } from "./SplashOverlay";

/** Where everybody begins who is signed in: it leads on as soon as it is known where to. */
export function ProjectLoaderScreen() {
  const store = useStore();
  const isReady = useSelector(selectIsReady);
  const firstProjectData = useSelector(sortedSpacesSelectors.selectFirstProjectData);
  // It stays open beneath the other screens, and must leave alone whoever is there.
  const isFocused = useIsFocused();
  useLayoutEffect(() => {
    if (isReady && isFocused) openFirstProject(store.getState());
  }, [isReady, isFocused, firstProjectData, store]);
  return <SplashView isLoading />;
}
