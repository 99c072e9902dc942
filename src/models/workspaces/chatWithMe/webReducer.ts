import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { chatWithMeActions } from "./actions";

export interface ChatWithMeState {
  /** The inviter whose link was opened. The next two fields describe the inviter's workspace. */
  readonly userId: string | null;
  readonly organizationId: string | null;
  readonly organizationName: string | null;
  /** Token of the user's own invitation link. */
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
  for (const creator of [
    chatWithMeActions.onFetchInvitationDataSuccess,
    chatWithMeActions.onFetchInvitationTokenSuccess,
    chatWithMeActions.onSetInvitationToken,
  ]) {
    on(creator, (state, { payload }) => change(state, payload));
  }
  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});
