import { useChange } from "@/components/common/hooks/useChange";
import { useSelector, useStore } from "@/store/views";
import { openFirstProject } from "./openFirstProject";
import { selectHasInitialData } from "./readiness";

/** Chooses the first screen, each time that the phone has learnt where the person begins. */
export function RootRedirect() {
  const store = useStore();
  const hasInitialData = useSelector(selectHasInitialData);
  useChange(hasInitialData, () => {
    if (hasInitialData) openFirstProject(store.getState());
  });
  return null;
}
