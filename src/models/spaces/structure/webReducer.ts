import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import {
  changeRecord,
  keepStoredIfEqual,
  mergeRecord,
  putEntry,
  updateEntry,
} from "@/store/tables";
import { personalProjectStructureActions as actions, type ProjectOrders } from "./actions";
import { UserProjectGroup } from "./ProjectGroup";

export interface PersonalProjectStructureState {
  readonly groupsData: Table<string, UserProjectGroup>;
  readonly projectOrderByGroupId: Table<string, ProjectOrders>;
  /** Positions of the spaces that are in no group. */
  readonly projectOrderWithoutGroup: ProjectOrders;
}

declare module "@/store/webState" {
  interface WebState {
    readonly PersonalProjectStructureModel: PersonalProjectStructureState;
  }
}

const initialState: PersonalProjectStructureState = {
  groupsData: Table(),
  projectOrderByGroupId: Table(),
  projectOrderWithoutGroup: Table(),
};

export const personalProjectStructureReducer = createReducer(initialState, (on) => {
  on(actions.onCreateProjectGroupSuccess, (state, { payload: { projectGroup } }) =>
    change(state, { groupsData: putEntry(state.groupsData, projectGroup.id, projectGroup) }),
  );
  on(actions.onUpdateProjectGroup, (state, { payload: { groupId, fields } }) =>
    change(state, { groupsData: changeRecord(state.groupsData, groupId, fields) }),
  );
  on(actions.onDeleteProjectGroup, (state, { payload }) => removeGroup(state, payload.groupId));
  on(actions.onBatchProjectGroups, (state, { payload }) =>
    change(state, { groupsData: keepStoredIfEqual(state.groupsData, payload.projectGroups) }),
  );

  on(actions.onCreateProjectGroupData, (state, { payload }) => {
    const group = UserProjectGroup.make(payload.projectGroup);
    return change(state, { groupsData: putEntry(state.groupsData, group.id, group) });
  });
  on(actions.onUpdateProjectGroupData, (state, { payload: { projectGroup } }) =>
    change(state, {
      groupsData: mergeRecord(
        state.groupsData,
        projectGroup.id ?? "",
        projectGroup,
        UserProjectGroup.make,
      ),
    }),
  );
  // Also delete the positions in the group. Otherwise, no list would show the group's spaces.
  on(actions.onDeleteProjectGroupData, (state, { payload: { id } }) =>
    change(removeGroup(state, id), {
      projectOrderByGroupId: state.projectOrderByGroupId.delete(id),
    }),
  );

  on(actions.onUpdateGrouplessProjectOrders, (state, { payload: { projectOrders } }) =>
    change(state, {
      projectOrderWithoutGroup: keepStoredIfEqual(state.projectOrderWithoutGroup, projectOrders),
    }),
  );
  on(actions.onUpdateProjectOrdersInGroup, (state, { payload: { groupId, projectOrders } }) =>
    change(state, {
      projectOrderByGroupId: putEntry(state.projectOrderByGroupId, groupId, projectOrders),
    }),
  );
  on(actions.onBatchProjectOrdersInGroup, (state, { payload }) =>
    change(state, {
      projectOrderByGroupId: keepStoredIfEqual(
        state.projectOrderByGroupId,
        payload.projectOrdersInGroup,
      ),
    }),
  );

  for (const action of [
    actions.onCreatePersonalProjectOrderData,
    actions.onUpdatePersonalProjectOrderData,
  ]) {
    on(action, (state, { payload: { projectOrder } }) =>
      change(state, {
        projectOrderWithoutGroup: putEntry(
          state.projectOrderWithoutGroup,
          projectOrder.projectId ?? "",
          projectOrder.order,
        ),
      }),
    );
  }
  on(actions.onDeletePersonalProjectOrderData, (state, { payload: { projectId } }) =>
    change(state, { projectOrderWithoutGroup: state.projectOrderWithoutGroup.delete(projectId) }),
  );

  for (const action of [actions.onCreateProjectInGroupData, actions.onUpdateProjectInGroupData]) {
    on(action, (state, { payload }) => addToGroup(state, payload.projectInGroup));
  }
  on(actions.onDeleteProjectInGroupData, (state, { payload: { groupId, projectId } }) =>
    removeFromGroup(state, groupId, projectId),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});

const removeGroup = (state: PersonalProjectStructureState, groupId: string) =>
  change(state, { groupsData: state.groupsData.delete(groupId) });

type GroupPosition = ReturnType<
  typeof actions.onCreateProjectInGroupData
>["payload"]["projectInGroup"];

/** Adds a space to a group, and removes it from all other groups. */
const addToGroup = (
  state: PersonalProjectStructureState,
  { groupId = "", projectId = "", order }: GroupPosition,
) =>
  change(state, {
    projectOrderByGroupId: updateEntry(
      state.projectOrderByGroupId.map((orders, id) =>
        id === groupId ? orders : orders.delete(projectId),
      ),
      groupId,
      (orders: ProjectOrders = Table()) => putEntry(orders, projectId, order),
    ),
  });

const removeFromGroup = (
  state: PersonalProjectStructureState,
  groupId: string,
  projectId: string,
) =>
  change(state, {
    projectOrderByGroupId: updateEntry(
      state.projectOrderByGroupId,
      groupId,
      (orders: ProjectOrders = Table()) => orders.delete(projectId),
    ),
  });
