import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { removeIdFromList, type Ids } from "@/store/lists";
import { createSpaceActions } from "./actions";

export interface CreateSpaceState {
  readonly spaceName: string;
  readonly spacePurpose: string;
  readonly spaceMembers: Ids;
  readonly spaceColor: string;
  readonly isPrivate: boolean;
  readonly isCurrentUserFollowing: boolean;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly CreateSpaceModel: CreateSpaceState;
  }
}

const initialState: CreateSpaceState = {
  spaceName: "",
  spacePurpose: "",
  spaceMembers: [],
  spaceColor: "",
  isPrivate: false,
  isCurrentUserFollowing: true,
};

export const createSpaceReducer = createReducer(initialState, (on) => {
  on(createSpaceActions.onChangeSpaceName, (state, { spaceName }) => change(state, { spaceName }));
  on(createSpaceActions.onChangeSpacePurpose, (state, { spacePurpose }) =>
    change(state, { spacePurpose }),
  );
  on(createSpaceActions.onChangeSpaceColor, (state, { spaceColor }) =>
    change(state, { spaceColor }),
  );
  on(createSpaceActions.onChangeSpaceIsPrivate, (state, { isPrivate }) =>
    change(state, { isPrivate }),
  );
  on(createSpaceActions.onChangeIsCurrentUserFollowingSpace, (state, { isFollowing }) =>
    change(state, { isCurrentUserFollowing: isFollowing }),
  );
  on(createSpaceActions.onAddSpaceMember, (state, { userId }) =>
    change(state, { spaceMembers: [...state.spaceMembers, userId] }),
  );
  on(createSpaceActions.onRemoveSpaceMember, (state, { userId }) =>
    change(state, { spaceMembers: removeIdFromList(userId)(state.spaceMembers) }),
  );

  for (const reset of [
    createSpaceActions.onResetCreateSpaceData,
    appActions.onCleanModels,
    onSignOutSuccess,
  ]) {
    on(reset, () => initialState);
  }
});
