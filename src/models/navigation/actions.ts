/*
 * Defines the actions that record where the user is in the app and which navigation overlays are
 * open.
 */
import type { RouteName } from "@/client/routes";
import { defineFlatActions } from "@/store/actions";

type Id = string | null | undefined;

/**
 * Takes one creator out, to export it below under a longer name than the one it is defined with.
 * Reducers read the fields of these flat actions directly, without `payload`.
 */
const { CardMoreOptionsActionSheetOpened, ...actions } = defineFlatActions("NavigationModel", {
  onChangeCurrentScene: (scene: RouteName) => ({ scene }),
  onChangeCurrentProjectId: (projectId: Id) => ({ projectId }),
  onChangeCurrentConversationId: (conversationId: Id) => ({ conversationId }),
  onSetIsDrawerNavigationOpened: (isOpened: boolean) => ({ isOpened }),
  CardMoreOptionsActionSheetOpened: (isOpened: boolean) => ({ isOpened }),
  onSetIsNavigationStateLoaded: (isLoaded: boolean) => ({ isLoaded }),
});

export const navigationActions = {
  ...actions,
  onSetIsCardMoreOptionsActionSheetOpened: CardMoreOptionsActionSheetOpened,
};
