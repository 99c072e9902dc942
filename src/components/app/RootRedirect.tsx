import { useChangeEffect } from "@/components/common/hooks/useChangeEffect";
import { useSelector, useStore } from "@/store/views";
import { openFirstProject } from "./openFirstProject";
import { selectHasInitialData } from "./loadingSelectors";

/** Opens the user's first screen as soon as the data for it is loaded. */
export function RootRedirect() {
  const store = useStore();
  const hasInitialData = useSelector(selectHasInitialData);
  useChangeEffect(hasInitialData, () => {
    if (hasInitialData) openFirstProject(store.getState());
  });
  return null;
}
