import { Map as Table } from "immutable";
import { EntityType } from "@/client/entityEnums";
import { usersActions } from "@/models/accounts/users/actions";
import { listsActions } from "@/models/cards/lists/actions";
import { tasksActions } from "@/models/cards/tasks/actions";
import { viewDataActions } from "@/models/loading/actions";
import { notificationsActions } from "@/models/notifications/actions";
import {
  getNotificationEntityTypes,
  type NotificationExternalData,
} from "@/models/notifications/Notification";
import { projectsActions } from "@/models/spaces/projects/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";

type EntityTypes = Table<string, EntityType>;

export interface EntityState {
  /** Type of each received entity, by id, because the id itself does not contain the type. */
  readonly entityTypes: EntityTypes;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly EntityModel: EntityState;
  }
}

const initialState: EntityState = { entityTypes: Table() };

const { USER_DATA, PROJECT_DATA, TASK_DATA, TASK_LIST } = EntityType;

type TypeEntries = Iterable<[id: string, type: EntityType]>;

const createTypeEntries = (type: EntityType, ids: Iterable<string | undefined>): TypeEntries =>
  [...ids].flatMap((id) => (id ? [[id, type]] : []));

/** Stores the types of all entities that an action contains. Entries are never removed. */
export const entityReducer = createReducer(initialState, (on) => {
  const addTypes = (state: EntityState, ...found: readonly TypeEntries[]): EntityState =>
    change(state, { entityTypes: state.entityTypes.merge(...found) });

  on(usersActions.onCreateUser, (state, { payload }) =>
    addTypes(state, createTypeEntries(USER_DATA, [payload.user.id])),
  );
  on(usersActions.onCreateUserData, (state, { payload }) =>
    addTypes(state, createTypeEntries(USER_DATA, [payload.userData.id])),
  );
  on(usersActions.onBatchUsersData, (state, { payload }) =>
    addTypes(state, createTypeEntries(USER_DATA, payload.usersData.keys())),
  );

  on(projectsActions.onProjectCreateSuccess, (state, { payload }) =>
    addTypes(state, createTypeEntries(PROJECT_DATA, [payload.data.projectId])),
  );
  for (const bring of [
    projectsActions.onCreateProjectData,
    projectsActions.onFetchProjectSuccess,
  ]) {
    on(bring, (state, { payload }) =>
      addTypes(state, createTypeEntries(PROJECT_DATA, [payload.project.id])),
    );
  }
  for (const bring of [
    projectsActions.onGetOrganizationProjectsSuccess,
    projectsActions.onBatchProjects,
  ]) {
    on(bring, (state, { payload }) =>
      addTypes(state, createTypeEntries(PROJECT_DATA, payload.projectsData.keys())),
    );
  }

  for (const bring of [tasksActions.onFetchTaskDetailsSuccess, tasksActions.onTaskCreateSuccess]) {
    on(bring, (state, { payload }) =>
      addTypes(state, createTypeEntries(TASK_DATA, [payload.data.taskId])),
    );
  }
  for (const bring of [tasksActions.onCreateTaskData, tasksActions.onUpdateTaskData]) {
    on(bring, (state, { payload }) =>
      addTypes(state, createTypeEntries(TASK_DATA, [payload.taskData.id])),
    );
  }
  on(viewDataActions.onFetchUserLatestVisitedTasksSuccess, (state, { payload }) =>
    addTypes(state, createTypeEntries(TASK_DATA, payload.tasksData.keys())),
  );
  on(viewDataActions.onFetchProjectTasksDataSuccess, (state, { payload }) =>
    addTypes(state, createTypeEntries(TASK_DATA, payload.data.tasksData.keys())),
  );

  on(listsActions.onCreateListSuccess, (state, { payload }) =>
    addTypes(state, createTypeEntries(TASK_LIST, [payload.taskList.id])),
  );
  on(listsActions.onCreateListData, (state, { payload }) =>
    addTypes(state, createTypeEntries(TASK_LIST, [payload.listEntity.id])),
  );
  on(viewDataActions.onFetchProjectListsDataSuccess, (state, { payload }) =>
    addTypes(state, createTypeEntries(TASK_LIST, payload.data.normalizedListsData.names.keys())),
  );
  for (const bring of [
    viewDataActions.onFetchProjectViewDataSuccess,
    viewDataActions.onFetchConversationViewDataSuccess,
  ]) {
    on(bring, (state, { payload: { data } }) =>
      addTypes(
        state,
        createTypeEntries(TASK_DATA, data.tasksData.keys()),
        createTypeEntries(TASK_LIST, data.normalizedListsData.names.keys()),
      ),
    );
  }

  const addNotificationTypes = (
    state: EntityState,
    externalData: Table<string, NotificationExternalData>,
  ) => addTypes(state, ...[...externalData.values()].map(getNotificationEntityTypes));

  on(notificationsActions.onUpdateNotificationData, (state, { payload }) =>
    addTypes(state, getNotificationEntityTypes(payload.externalData)),
  );
  on(notificationsActions.onBatchNotificationsData, (state, { payload }) =>
    addNotificationTypes(state, payload.notificationsExternalData),
  );
  on(notificationsActions.onFetchUnreadNotificationsSuccess, (state, { payload }) =>
    addNotificationTypes(state, payload.data.notificationsExternalData),
  );
});
