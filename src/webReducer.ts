import { taskRecurrenceReducer } from "./models/cards/recurrence/webReducer";
import { personalProjectStructureReducer } from "./models/spaces/structure/webReducer";
import { fullCalendarReducer } from "./models/views/calendar/webReducer";
import { viewSettingsReducer } from "./models/views/settings/webReducer";
import { chatWithMeReducer } from "./models/workspaces/chatWithMe/webReducer";
import { jobStatusReducer } from "./models/workspaces/jobs/webReducer";
import { userAppsReducer } from "./models/workspaces/userApps/webReducer";
import type { Reducer } from "./store/createReducer";
import type { RootState } from "./store/rootState";
import type { WebState } from "./store/webState";

type WebDomain = Exclude<keyof WebState, keyof RootState>;

/** Reducers of the domains that only the web client has. */
export const webReducers: { readonly [Name in WebDomain]: Reducer<WebState[Name]> } = {
  ChatWithMeModel: chatWithMeReducer,
  UserAppsModel: userAppsReducer,
  JobStatusModel: jobStatusReducer,
  TaskRecurrenceModel: taskRecurrenceReducer,
  ViewSettingsModel: viewSettingsReducer,
  FullCalendarModel: fullCalendarReducer,
  PersonalProjectStructureModel: personalProjectStructureReducer,
};
