import { useLayoutEffect } from "react";
import { sortedSpacesSelectors } from "@/models/spaces/finding/sortedSpacesSelectors";
import { useIsFocused } from "@/platform/navigators";
import { useSelector, useStore } from "@/store/views";
import { openFirstProject } from "./openFirstProject";
import { selectIsAppReady } from "./loadingSelectors";
import { SplashView } from "./SplashOverlay";

/** First screen after a sign-in. Opens the user's first space as soon as the space is loaded. */
export function ProjectLoaderScreen() {
  const store = useStore();
  const isReady = useSelector(selectIsAppReady);
  const firstProjectData = useSelector(sortedSpacesSelectors.selectFirstProjectData);
  // This screen stays mounted below other screens. Only navigate while it is the visible one.
  const isFocused = useIsFocused();
  useLayoutEffect(() => {
    if (isReady && isFocused) openFirstProject(store.getState());
  }, [isReady, isFocused, firstProjectData, store]);
  return <SplashView isLoading />;
}
