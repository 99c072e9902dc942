import { defineActions, defineFlatActions, withImmediateViewUpdate } from "@/store/actions";
import type { ActionResult } from "@/store/results/actionResult";

export const QuickSwitcherState = { CLOSED: "closed", CHATS: "chats", CARDS: "cards" } as const;
export type QuickSwitcherState = (typeof QuickSwitcherState)[keyof typeof QuickSwitcherState];

export const AppPlatform = { WEB: "web" } as const;
export type AppPlatform = (typeof AppPlatform)[keyof typeof AppPlatform];

const actions = defineActions("App", {
  onInit: (initCoreOnly = false) => ({ initCoreOnly }),
  onInitSuccess: (actionResult: ActionResult) => ({ actionResult }),
  onInitFailure: (actionResult: ActionResult) => ({ actionResult }),
  /** Fetches the data of the current workspace, such as its members, tags and notifications. */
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
  /** Sets whether the outbox waits for the connection, because a queued write got no response. */
  onSetIsConnectionLost: (isConnectionLost: boolean) => ({ isConnectionLost }),
  onReloadModels: (showLoader = true, clearModels = true) => ({ showLoader, clearModels }),
  /** Clears the data of the workspace that the user leaves. */
  onCleanModels: () => undefined,
  onReceiveNewAppVersion: ({ body }: { readonly body: unknown }) => ({ entity: body }),
});

/** Notify views of `onInitSuccess` immediately, so that the first screen appears without delay. */
export const appActions = {
  ...actions,
  onInitSuccess: withImmediateViewUpdate(actions.onInitSuccess),
};

/**
 * Clears the data of the user who was signed in. This action belongs to the accounts domain. It is
 * defined in this folder because the reducers of all domains handle it.
 */
export const { onSignOutSuccess } = defineFlatActions("CurrentUserModel", {
  onSignOutSuccess: (actionResult?: ActionResult) => ({ actionResult }),
});
