import { credentialsReducer } from "./models/accounts/credentials/reducer";
import { currentUserReducer } from "./models/accounts/currentUser/reducer";
import { guestsReducer } from "./models/accounts/guests/reducer";
import { usersStatusReducer } from "./models/accounts/statuses/reducer";
import { usersReducer } from "./models/accounts/users/reducer";
import { checklistsReducer } from "./models/cards/checklists/reducer";
import { filtersReducer } from "./models/cards/filters/reducer";
import { listsReducer } from "./models/cards/lists/reducer";
import { searchReducer } from "./models/cards/search/reducer";
import { tagsReducer } from "./models/cards/tags/reducer";
import { tasksReducer } from "./models/cards/tasks/reducer";
import { filesReducer } from "./models/chat/files/reducer";
import { linkPreviewReducer } from "./models/chat/linkPreviews/reducer";
import { messagesReducer } from "./models/chat/messages/reducer";
import { activitiesReducer } from "./models/live/activities/reducer";
import { entityReducer } from "./models/live/entities/reducer";
import { entityHistoryReducer } from "./models/live/entityHistory/reducer";
import { navigationReducer } from "./models/navigation/reducer";
import { routerReducer } from "./models/navigation/routerReducer";
import { notificationsReducer } from "./models/notifications/reducer";
import { addUsersToProjectModalReducer } from "./models/spaces/addUsersModal/reducer";
import { createSpaceReducer } from "./models/spaces/createSpace/reducer";
import { projectsReducer } from "./models/spaces/projects/reducer";
import { projectsSettingsReducer } from "./models/spaces/settings/reducer";
import { extensionsReducer } from "./models/workspaces/extensions/reducer";
import { integrationsReducer } from "./models/workspaces/integrations/reducer";
import { oAuthReducer } from "./models/workspaces/oauth/reducer";
import { organizationsReducer } from "./models/workspaces/organizations/reducer";
import { popUpAlertsReducer } from "./store/alerts/reducer";
import { appReducer } from "./store/app/reducer";
import type { DomainReducers } from "./store/edits/combineDomainReducers";
import { modalsReducer } from "./store/modals/reducer";
import { paginationReducer } from "./store/pagination/reducer";
import { requestReducer } from "./store/requests/reducer";

/** Reducers of all domains, in the order in which they receive an action. */
export const domainReducers: DomainReducers = {
  RouterModel: routerReducer,
  App: appReducer,
  OAuthModel: oAuthReducer,
  EntityModel: entityReducer,
  CurrentUserModel: currentUserReducer,
  Search: searchReducer,
  FiltersModel: filtersReducer,
  PaginationModel: paginationReducer,
  CredentialsModel: credentialsReducer,
  ModalsModel: modalsReducer,
  TasksModel: tasksReducer,
  ListsModel: listsReducer,
  ChecklistsModel: checklistsReducer,
  UsersModel: usersReducer,
  OrganizationsModel: organizationsReducer,
  ProjectsModel: projectsReducer,
  MessagesModel: messagesReducer,
  TagsModel: tagsReducer,
  NotificationsModel: notificationsReducer,
  ActivitiesModel: activitiesReducer,
  PopUpAlertsModel: popUpAlertsReducer,
  FilesModel: filesReducer,
  LinkPreviewModel: linkPreviewReducer,
  RequestModel: requestReducer,
  ExtensionsModel: extensionsReducer,
  AddUsersToProjectModalModel: addUsersToProjectModalReducer,
  IntegrationsModel: integrationsReducer,
  UsersStatusModel: usersStatusReducer,
  ProjectsSettingsModel: projectsSettingsReducer,
  EntityHistoryModel: entityHistoryReducer,
  GuestsModel: guestsReducer,
  NavigationModel: navigationReducer,
  CreateSpaceModel: createSpaceReducer,
};
