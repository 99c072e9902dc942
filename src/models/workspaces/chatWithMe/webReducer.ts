import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { chatWithMeActions } from "./actions";

export interface ChatWithMeState {
  /** Who has invited the person, and into which workspace. */
  readonly userId: string | null;
  readonly organizationId: string | null;
  readonly organizationName: string | null;
  /** That of the person's own link. */
  readonly token: string | null;
}

declare module "@/store/webState" {
  interface WebState {
    readonly ChatWithMeModel: ChatWithMeState;
  }
}

const initialState: ChatWithMeState = {
  userId: null,
  organizationId: null,
  organizationName: null,
  token: null,
};

export const chatWithMeReducer = createReducer(initialState, (on) => {
  for (const told of [
    chatWithMeActions.onFetchInvitationDataSuccess,
    chatWithMeActions.onFetchInvitationTokenSuccess,
    chatWithMeActions.onSetInvitationToken,
  ]) {
    on(told, (state, { payload }) => change(state, payload));
  }
  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});
