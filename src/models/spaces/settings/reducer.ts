import { Map as Table } from "immutable";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { putEntry, updateEntry } from "@/store/tables";
import { projectsSettingsActions, type UserProjectSettings } from "./actions";

export interface ProjectsSettingsState {
  readonly userProjectsSettingsData: Table<string, UserProjectSettings>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly ProjectsSettingsModel: ProjectsSettingsState;
  }
}

const initialState: ProjectsSettingsState = { userProjectsSettingsData: Table() };

export const projectsSettingsReducer = createReducer(initialState, (on) => {
  on(projectsSettingsActions.onFetchUserProjectSettingsSuccess, (state, { payload }) =>
    change(state, {
      userProjectsSettingsData: putEntry(
        state.userProjectsSettingsData,
        payload.projectId,
        payload.userProjectSettings,
      ),
    }),
  );
  on(projectsSettingsActions.onUpdateUserProjectSettings, (state, { payload }) =>
    change(state, {
      userProjectsSettingsData: updateEntry(
        state.userProjectsSettingsData,
        payload.projectId,
        (settings = {}) => change(settings, payload.userProjectSettings),
      ),
    }),
  );
});
