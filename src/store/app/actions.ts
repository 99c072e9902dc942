import { defineActions, defineFlatActions, withoutDelay } from "@/store/actions";
import type { ActionResult } from "@/store/results/actionResult";

export const QuickSwitcherState = { CLOSED: "closed", CHATS: "chats", CARDS: "cards" } as const;
export type QuickSwitcherState = (typeof QuickSwitcherState)[keyof typeof QuickSwitcherState];

export const AppPlatform = { WEB: "web" } as const;
export type AppPlatform = (typeof AppPlatform)[keyof typeof AppPlatform];

const actions = defineActions("App", {
  onInit: (initCoreOnly = false) => ({ initCoreOnly }),
  onInitSuccess: (actionResult: ActionResult) => ({ actionResult }),
  onInitFailure: (actionResult: ActionResult) => ({ actionResult }),
  /** Starts the domains of the current workspace. */
  onInitModels: () => undefined,
  onInitBackgroundResources: () => undefined,
  onSetQuickSwitcherState: (switcherState: QuickSwitcherState) => ({ switcherState }),
  onSetIsWorkspaceModalOpen: (isOpened: boolean) => ({ isOpened }),
  onSetIsUserIdle: (isIdle: boolean) => ({ isIdle }),
  onSetIsPageVisible: (isVisible: boolean) => ({ isVisible }),
  onSetIsWorkspacesPanelVisible: (isWorkspacesPanelVisible: boolean) => ({
    isWorkspacesPanelVisible,
  }),
  onSetOpenedCardDetailsModalId: (cardId: string | null, isHistorySelfControlled = false) => ({
    cardId,
    isHistorySelfControlled,
  }),
  onSetDoUserWantToUseNotSupportedBrowser: (decision: boolean) => ({ decision }),
  onSetAppHasLoaded: (hasLoaded: boolean) => ({ hasLoaded }),
  /** Whether what the person writes waits for the connection. */
  onSetIsLineLost: (isLineLost: boolean) => ({ isLineLost }),
  onReloadModels: (showLoader = true, clearModels = true) => ({ showLoader, clearModels }),
  /** Forgets the data of the workspace that was current. */
  onCleanModels: () => undefined,
  onReceiveNewAppVersion: ({ body }: { readonly body: unknown }) => ({ entity: body }),
});

/** The first screen shows as soon as the app has started. */
export const appActions = { ...actions, onInitSuccess: withoutDelay(actions.onInitSuccess) };

/**
 * Forgets the person who was signed in. It is an action of the accounts domain, and stands here
 * because every domain answers it.
 */
export const { onSignOutSuccess } = defineFlatActions("CurrentUserModel", {
  onSignOutSuccess: (actionResult?: ActionResult) => ({ actionResult }),
});
