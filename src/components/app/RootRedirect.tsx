import { useChange } from "@/components/common/hooks/useChange";
import { useSelector, useStore } from "@/store/views";
import { openFirstProject } from "./openFirstProject";
import { selectHasInitialData } from "./readiness";

/** Opens the user's first screen as soon as the data for it is loaded. */
export function RootRedirect() {
  const store = useStore();
  const hasInitialData = useSelector(selectHasInitialData);
  useChange(hasInitialData, () => {
    if (hasInitialData) openFirstProject(store.getState());
  });
  return null;
}
