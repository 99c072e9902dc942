import type { RouteName } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { navigationActions } from "@/models/navigation/actions";
import { blurFocusedField } from "@/platform/keyboard";
import { isIOS } from "@/platform/platformInfo";
import { setStatusBarHidden } from "@/platform/statusBar";
import type { AnyAction } from "@/store/actions";
import type { NavigationChange } from "./AppNavigator";

/**
 * Creates a function that copies navigation changes to the store. It remembers the last values
 * itself, because the store still contains old values when the views restart after a crash.
 */
export function createNavigationStoreSync(dispatch: (action: AnyAction) => void) {
  let scene: string | undefined;
  let projectId: string | null | undefined;
  let conversationId: string | null | undefined;
  let isDrawerOpen = false;

  const storeScene = ({ action }: NavigationChange) => {
    const { name } = (action.payload ?? {}) as { readonly name?: RouteName };
    if (!name || name === scene) return;
    scene = name;
    dispatch(navigationActions.onChangeCurrentScene(name));
  };

  /**
   * Stores the id of the current space or conversation, but never both for one change. Until the
   * user has opened a space, the id of a conversation is not stored.
   */
  const storeIds = ({ state }: NavigationChange) => {
    const params = NavigationService.getCurrentRoute(state)?.params;
    if (!params) return;
    if (!projectId || (params.projectId && params.projectId !== projectId)) {
      ({ projectId } = params);
      dispatch(navigationActions.onChangeCurrentProjectId(projectId));
    } else if (
      !conversationId ||
      (params.conversationId && params.conversationId !== conversationId)
    ) {
      ({ conversationId } = params);
      dispatch(navigationActions.onChangeCurrentConversationId(conversationId));
    }
  };

  const storeDrawerState = ({ action }: NavigationChange) => {
    if (action.type === "OPEN_DRAWER") isDrawerOpen = true;
    if (action.type === "TOGGLE_DRAWER") isDrawerOpen = !isDrawerOpen;
    if (["CLOSE_DRAWER", "NAVIGATE", "RESET"].includes(action.type)) isDrawerOpen = false;
    if (isIOS) setStatusBarHidden(isDrawerOpen, "slide");
    if (isDrawerOpen) blurFocusedField();
    dispatch(navigationActions.onSetIsDrawerNavigationOpened(isDrawerOpen));
  };

  return (changes: readonly NavigationChange[]) => {
    for (const change of changes) {
      storeScene(change);
      storeIds(change);
      storeDrawerState(change);
    }
  };
}
