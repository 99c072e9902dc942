import { OrderedMap, Map as Table } from "immutable";
import { viewDataActions } from "@/models/loading/actions";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { filterList, mergeLists, mergeObjectLists, pushUniqToList, type Ids } from "@/store/lists";
import { mergeDeepSkipUndefined, recordMergerFactory } from "@/store/merge";
import { changeRecord, keepStoredIfEqual, putEntries, putEntry } from "@/store/tables";
import { projectsActions, type RoleByUserId } from "./actions";
import type { Project } from "./Project";

/**
 * Spaces and conversations, by project id unless a table's comment names another key. The first
 * three tables keep the order in which projects were added, because lists show them in this order.
 */
export interface ProjectsState {
  /** Projects of all workspaces, including those that the user may not see. */
  readonly projectsData: Table<string, Project>;
  readonly projectPeople: Table<string, Ids>;
  readonly projectPeopleRole: Table<string, RoleByUserId>;
  readonly projectFollowerIds: Table<string, Ids>;
  readonly projectOrganizationIds: Table<string, string>;
  /** Vertical scroll positions by section id. */
  readonly sectionsScrollTop: Table<string, number>;
  readonly kanbanScrollLeft: Table<string, number>;
  /** Whether the side menu lists a conversation. A conversation without an entry is listed. */
  readonly isConversationVisible: Table<string, boolean>;
  readonly projectsHaveUnreadMessages: Table<string, boolean>;
  /** Ids of the files in the chat of the project. */
  readonly projectFileIds: Table<string, Ids>;
  /** Id of the project to open first, by workspace id. */
  readonly firstProjectIds: Table<string, string>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly ProjectsModel: ProjectsState;
  }
}

const initialState: ProjectsState = {
  projectsData: OrderedMap(),
  projectPeople: OrderedMap(),
  projectPeopleRole: OrderedMap(),
  projectFollowerIds: Table(),
  projectOrganizationIds: Table(),
  sectionsScrollTop: Table(),
  kanbanScrollLeft: Table(),
  isConversationVisible: Table(),
  projectsHaveUnreadMessages: Table(),
  projectFileIds: Table(),
  firstProjectIds: Table(),
};

const noRoles: RoleByUserId = Table();

export const projectsReducer = createReducer(initialState, (on) => {
  on(projectsActions.onFetchProjectSuccess, (state, { payload }) => {
    const { project, peopleIds, peopleRole } = payload;
    return setTableEntries(state, project.id, {
      projectsData: mergeFetchedProjects(state.projectsData.get(project.id), project),
      projectPeople: peopleIds,
      projectPeopleRole: peopleRole,
      projectOrganizationIds: project.organizationId,
    });
  });
  on(projectsActions.onGetOrganizationProjectsSuccess, (state, { payload }) =>
    change(state, {
      projectsData: mergeFetchedProjects(state.projectsData, payload.projectsData),
      projectPeople: mergeObjectLists(state.projectPeople, payload.projectPeople ?? Table()),
      projectPeopleRole: mergeDeepSkipUndefined(
        state.projectPeopleRole,
        payload.projectPeopleRole ?? Table(),
      ),
      projectsHaveUnreadMessages: putEntries(
        state.projectsHaveUnreadMessages,
        payload.projectsHaveUnreadMessages,
      ),
      projectOrganizationIds: putEntries(
        state.projectOrganizationIds,
        payload.organizationIdByProjectId,
      ),
    }),
  );
  on(projectsActions.onRemoveProjects, (state, { payload: { projectIds } }) =>
    change(state, {
      projectsData: state.projectsData.deleteAll(projectIds),
      projectPeople: state.projectPeople.deleteAll(projectIds),
      projectPeopleRole: state.projectPeopleRole.deleteAll(projectIds),
    }),
  );
  on(projectsActions.onProjectCreateSuccess, (state, { payload: { data } }) =>
    setTableEntries(state, data.projectId, {
      projectsData: data.project,
      projectPeople: data.projectPeople,
      projectPeopleRole: data.projectPeopleRole,
      projectFollowerIds: data.projectFollowerIds ?? [],
      projectOrganizationIds: data.organizationId,
    }),
  );
  on(projectsActions.onCreateProjectData, (state, { payload: { project, organizationId } }) =>
    setTableEntries(state, project.id, {
      projectsData: project,
      projectOrganizationIds: organizationId,
    }),
  );
  on(projectsActions.onBatchProjects, (state, { payload }) =>
    change(state, {
      projectsData: putEntries(state.projectsData, payload.projectsData),
      projectOrganizationIds: putEntries(
        state.projectOrganizationIds,
        payload.projectOrganizationIds,
      ),
    }),
  );

  on(projectsActions.onUpdateProjectData, (state, { payload: { project } }) =>
    changeProject(state, project.id ?? "", project),
  );
  on(projectsActions.onProjectUpdateSuccess, (state, { payload: { data } }) =>
    changeProject(state, data.projectId, data.project),
  );
  on(projectsActions.onStatusUpdate, (state, { payload: { projectId, status } }) =>
    changeProject(state, projectId, { status }),
  );
  for (const edited of [
    projectsActions.onNameUpdate,
    projectsActions.onDescriptionUpdate,
    projectsActions.onColorUpdate,
    projectsActions.onUpdateProjectPrivacy,
  ]) {
    on(edited, (state, { payload: { projectId, ...fields } }) =>
      changeProject(state, projectId, fields),
    );
  }

  on(projectsActions.onBatchOrganizationIdByProjectId, (state, { payload }) =>
    change(state, {
      projectOrganizationIds: putEntries(
        state.projectOrganizationIds,
        payload.organizationIdByProjectId,
      ),
    }),
  );
  on(projectsActions.onSetOrganizationIdByProjectId, (state, { payload }) =>
    setTableEntries(state, payload.projectId, { projectOrganizationIds: payload.organizationId }),
  );
  on(projectsActions.onGetFirstProjectSuccess, (state, { payload }) =>
    setTableEntries(state, payload.organizationId, { firstProjectIds: payload.projectId }),
  );

  // Members and followers

  for (const action of [
    projectsActions.onCreateProjectPeopleIds,
    projectsActions.onUpdateProjectPeopleIds,
    projectsActions.onCreateProjectPeopleRole,
    projectsActions.onUpdateProjectPeopleRole,
    projectsActions.onUpdateProjectFollowerIds,
  ]) {
    on(action, (state, { payload: { projectId, ...entries } }) =>
      setTableEntries(state, projectId, entries),
    );
  }
  for (const action of [
    projectsActions.onUpdateProjectPeopleSuccess,
    projectsActions.onUpdateProjectPeople,
  ]) {
    on(action, (state, { payload: { projectId, projectPeopleIds, projectPeopleRole } }) =>
      setTableEntries(state, projectId, { projectPeople: projectPeopleIds, projectPeopleRole }),
    );
  }
  on(projectsActions.onBatchProjectsPeopleIds, (state, { payload }) =>
    change(state, { projectPeople: mergeObjectLists(state.projectPeople, payload.projectPeople) }),
  );
  on(projectsActions.onBatchProjectsPeopleRole, (state, { payload }) =>
    change(state, {
      projectPeopleRole: putEntries(state.projectPeopleRole, payload.projectPeopleRole),
    }),
  );
  for (const joined of [
    projectsActions.onAddProjectPerson,
    projectsActions.onUpdateProjectPerson,
  ]) {
    on(joined, (state, { payload: { projectId, userId, role } }) =>
      userId
        ? setTableEntries(state, projectId, {
            projectPeople: pushUniqToList(state.projectPeople.get(projectId), userId),
            projectPeopleRole: role
              ? state.projectPeopleRole.get(projectId, noRoles).set(userId, role)
              : undefined,
          })
        : state,
    );
  }
  on(projectsActions.onRemoveProjectPerson, (state, { payload: { projectId, userId } }) =>
    userId
      ? setTableEntries(state, projectId, {
          projectPeople: filterList(state.projectPeople.get(projectId) ?? [], userId),
          projectPeopleRole: state.projectPeopleRole.get(projectId, noRoles).delete(userId),
        })
      : state,
  );
  on(projectsActions.onAddProjectFollower, (state, { payload: { projectId, userId } }) =>
    userId
      ? setTableEntries(state, projectId, {
          projectFollowerIds: pushUniqToList(state.projectFollowerIds.get(projectId), userId),
        })
      : state,
  );
  on(projectsActions.onRemoveProjectFollower, (state, { payload: { projectId, userId } }) =>
    userId
      ? setTableEntries(state, projectId, {
          projectFollowerIds: filterList(state.projectFollowerIds.get(projectId) ?? [], userId),
        })
      : state,
  );
  on(viewDataActions.onFetchProjectViewDataSuccess, (state, { payload: { projectId, data } }) =>
    setTableEntries(state, projectId, {
      projectFollowerIds: mergeLists(
        state.projectFollowerIds.get(projectId),
        data.projectFollowerIds,
      ),
    }),
  );
  on(viewDataActions.onFetchConversationViewDataSuccess, (state, { payload: { data } }) =>
    change(state, {
      projectFollowerIds: mergeObjectLists(state.projectFollowerIds, data.projectsFollowerIds),
    }),
  );

  on(projectsActions.onSetIsConversationVisibleSuccess, (state, { payload }) =>
    setTableEntries(state, payload.conversationId, { isConversationVisible: payload.isVisible }),
  );
  on(projectsActions.onCreateConversationVisibilityData, (state, { payload }) => {
    const { conversationHash = "", isVisible } = payload.conversationsVisibility;
    return setTableEntries(state, conversationHash, { isConversationVisible: isVisible });
  });
  on(projectsActions.onBatchConversationsVisibility, (state, { payload }) =>
    change(state, {
      isConversationVisible: keepStoredIfEqual(
        state.isConversationVisible,
        payload.conversationsVisibility,
      ),
    }),
  );

  // Unread messages, files and scroll positions

  on(projectsActions.onSetProjectHasUnreadMessages, (state, { payload }) =>
    setTableEntries(state, payload.projectId, {
      projectsHaveUnreadMessages: payload.projectHasUnreadMessages,
    }),
  );
  on(projectsActions.onSetProjectsHaveUnreadMessages, (state, { payload }) =>
    change(state, {
      projectsHaveUnreadMessages: putEntries(
        state.projectsHaveUnreadMessages,
        Table(payload.projectIdsWithUnreadMessages.map((id) => [id, true])),
      ),
    }),
  );
  on(projectsActions.onBatchProjectHasUnreadMessages, (state, { payload }) =>
    change(state, {
      projectsHaveUnreadMessages: keepStoredIfEqual(
        state.projectsHaveUnreadMessages,
        payload.projectsHaveUnreadMessages,
      ),
    }),
  );
  on(projectsActions.onAddFileIdToProjectFileIds, (state, { payload: { projectId, fileId } }) =>
    setTableEntries(state, projectId, {
      projectFileIds: [...(state.projectFileIds.get(projectId) ?? []), fileId],
    }),
  );
  on(projectsActions.onBatchProjectFileIds, (state, { payload: { projectId, fileIds } }) => {
    const known = state.projectFileIds.get(projectId);
    return setTableEntries(state, projectId, {
      projectFileIds: known ? mergeLists(known, fileIds) : fileIds,
    });
  });
  on(projectsActions.onSetSectionScrollTop, (state, { payload: { sectionId, scrollTop } }) =>
    setTableEntries(state, sectionId, { sectionsScrollTop: scrollTop }),
  );
  on(projectsActions.onSetKanbanScrollLeft, (state, { payload: { projectId, scrollLeft } }) =>
    setTableEntries(state, projectId, { kanbanScrollLeft: scrollLeft }),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});

type EntryByTable = {
  readonly [Name in keyof ProjectsState]?:
    (ProjectsState[Name] extends Table<string, infer Value> ? Value : never) | null | undefined;
};

/** Sets the entry with this id in each given table. Undefined and null leave a table unchanged. */
function setTableEntries(state: ProjectsState, id: string, entries: EntryByTable): ProjectsState {
  const tables = (Object.keys(entries) as (keyof EntryByTable)[]).map((name) => {
    const table: Table<string, unknown> = state[name];
    return [name, putEntry(table, id, entries[name] ?? undefined)];
  });
  return change(state, Object.fromEntries(tables));
}

/**
 * Merges fetched projects with the stored ones. Replaces only the name of a stored project, and
 * adds fields that have no value yet. `onUpdateProjectData` changes all other fields.
 */
const mergeFetchedProjects = <T>(stored: T, fetched: T): T =>
  mergeDeepSkipUndefined(stored, fetched, recordMergerFactory(["id", "name"]));

const changeProject = (state: ProjectsState, projectId: string, fields: Partial<Project>) =>
  change(state, { projectsData: changeRecord(state.projectsData, projectId, fields) });
