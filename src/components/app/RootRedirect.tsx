import { useSelector, useStore } from "../../store/views";
import { useChange } from "../common/hooks/useChange";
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
