/*
 * Describes the requests for lists, tasks, checklists, tags, view settings and exports. Arguments
 * that identify a record mostly become path segments, while new values go into the body and
 * filters or counts into the query. For example, `moveAllTasksInList("a", "b")` describes a POST
 * to `lists/a/moveAllTasks` with the body `{ destinationListId: "b" }`. Entries that create a
 * record with `put` take its id from the caller, and the matching `patch` entry often has the same
 * path, so the verb alone separates creating from updating. The index merges these entries into
 * the table of all endpoints.
 */
import type { Query } from "@/client/formatUrl";
import { get, patch, post, put, remove } from "./defineEndpoint";
import { path } from "./path";

/**
 * Many parameters are plain strings, so the compiler cannot notice swapped ids. In both copy calls
 * the source id is in the path and the new id in the body. `setUserLatestTaskVisitDate` takes the
 * user id last, after the time. Checklist items are addressed below their task, but their
 * assignees below `checklists/` without a task id. View settings can be reached by three parts or
 * by one id. Deleting a link also has three segments after `viewSettings`, so only the word
 * `links` in the middle tells it apart from deletion by type and container.
 */
export const cards = {
  getProjectLists: get((projectId: string) => ({ path: path`projects/${projectId}/lists` })),
  getConversationLists: get((projectId: string) => ({
    path: path`projects/${projectId}/conversationLists`,
  })),
  createList: put((listId: string, fields: object) => ({
    path: path`lists/${listId}`,
    body: fields,
  })),
  updateList: patch((listId: string, fields: object) => ({
    path: path`lists/${listId}`,
    body: fields,
  })),
  copyListWithTasks: post((listId: string, name: string, order: number, newListId: string) => ({
    path: path`lists/${listId}/copy`,
    body: { name, order, newListId },
  })),
  moveAllTasksInList: post((listId: string, destinationListId: string) => ({
    path: path`lists/${listId}/moveAllTasks`,
    body: { destinationListId },
  })),
  addUserToTaskListFollowers: put((listId: string, userId: string) => ({
    path: path`lists/${listId}/followers/${userId}`,
  })),
  removeTaskListFollower: remove((listId: string, userId: string) => ({
    path: path`lists/${listId}/followers/${userId}`,
  })),
  getListTasks: get((listId: string) => ({ path: path`lists/${listId}/tasks` })),

  getProjectTasks: get((projectId: string, query: Query = {}) => ({
    path: path`projects/${projectId}/tasks`,
    query,
  })),
  getConversationTasks: get((projectId: string) => ({
    path: path`projects/${projectId}/conversationTasks`,
  })),
  getTasksOrderByLists: get((projectId: string) => ({
    path: path`projects/${projectId}/tasksOrderByLists`,
  })),
  getTaskDetails: get((taskId: string) => ({ path: path`_internal/tasks/${taskId}` })),
  createTask: put((taskId: string, fields: object) => ({
    path: path`tasks/${taskId}`,
    body: fields,
  })),
  updateTask: patch((taskId: string, fields: object) => ({
    path: path`tasks/${taskId}`,
    body: fields,
  })),
  copyTask: post(
    (taskId: string, name: string, order: number, newTaskId: string, options: object) => ({
      path: path`tasks/${taskId}/copy`,
      body: { name, order, newTaskId, options },
    }),
  ),
  pingTask: post((taskId: string) => ({ path: path`tasks/${taskId}/ping` })),
  setUserLatestTaskVisitDate: put((taskId: string, visitedAt: number, userId: string) => ({
    path: path`tasks/${taskId}/latestVisit/${userId}`,
    body: { visitedAt },
  })),
  getUserLatestVisitedTasks: get((organizationId: string, count: number) => ({
    path: path`users/self/${organizationId}/latestVisitedTasks`,
    query: { count },
  })),

  addUserToTaskPeople: put((taskId: string, userId: string, role: string) => ({
    path: path`tasks/${taskId}/people/${userId}`,
    body: { role },
  })),
  updateTaskPeopleRole: patch((taskId: string, userId: string, role: string) => ({
    path: path`tasks/${taskId}/people/${userId}`,
    body: { role },
  })),
  removeTaskPeopleRole: remove((taskId: string, userId: string) => ({
    path: path`tasks/${taskId}/people/${userId}`,
  })),
  addUserToTaskFollowers: put((taskId: string, userId: string) => ({
    path: path`tasks/${taskId}/followers/${userId}`,
  })),
  removeTaskFollower: remove((taskId: string, userId: string) => ({
    path: path`tasks/${taskId}/followers/${userId}`,
  })),
  attachTagToTask: put((taskId: string, tagId: string) => ({
    path: path`tasks/${taskId}/tags/${tagId}`,
  })),
  detachTagFromTask: remove((taskId: string, tagId: string) => ({
    path: path`tasks/${taskId}/tags/${tagId}`,
  })),
  addTaskAttachment: put((taskId: string, fileId: string) => ({
    path: path`tasks/${taskId}/attachments/${fileId}`,
  })),
  removeTaskAttachment: remove((taskId: string, fileId: string) => ({
    path: path`tasks/${taskId}/attachments/${fileId}`,
  })),

  getTaskChecklist: get((taskId: string) => ({ path: path`tasks/${taskId}/checklist` })),
  createChecklistItem: put((taskId: string, checklistItemId: string, fields: object) => ({
    path: path`tasks/${taskId}/checklist/${checklistItemId}`,
    body: fields,
  })),
  updateChecklistItem: patch((taskId: string, checklistItemId: string, fields: object) => ({
    path: path`tasks/${taskId}/checklist/${checklistItemId}`,
    body: fields,
  })),
  removeChecklistItem: remove((taskId: string, checklistItemId: string) => ({
    path: path`tasks/${taskId}/checklist/${checklistItemId}`,
  })),
  addChecklistItemAssignee: put((checklistItemId: string, userId: string) => ({
    path: path`checklists/${checklistItemId}/people/${userId}`,
  })),
  removeChecklistItemAssignee: remove((checklistItemId: string, userId: string) => ({
    path: path`checklists/${checklistItemId}/people/${userId}`,
  })),

  getOrganizationTags: get((organizationId: string) => ({
    path: path`organizations/${organizationId}/tags`,
  })),
  createTag: put((tagId: string, tag: object) => ({ path: path`tags/${tagId}`, body: tag })),
  updateTag: patch((tagId: string, fields: object) => ({
    path: path`tags/${tagId}`,
    body: fields,
  })),
  deleteTag: remove((tagId: string) => ({ path: path`tags/${tagId}` })),
  getOrganizationTagsOverviewData: get((organizationId: string) => ({
    path: path`_internal/organizations/${organizationId}/tagsOverview`,
  })),

  getViewSettings: get((viewType: string, containerType: string, containerId: string) => ({
    path: path`viewSettings/${viewType}/${containerType}/${containerId}`,
  })),
  createViewSettingsWithLinkedSettings: post(
    (baseViewSettings: object, linkedViewSettings: readonly object[] | null) => ({
      path: path`viewSettings`,
      body: { baseViewSettings, linkedViewSettings },
    }),
  ),
  updateViewSettings: put(
    (viewType: string, containerType: string, containerId: string, settings: object) => ({
      path: path`viewSettings/${viewType}/${containerType}/${containerId}`,
      body: settings,
    }),
  ),
  deleteViewSettings: remove((viewType: string, containerType: string, containerId: string) => ({
    path: path`viewSettings/${viewType}/${containerType}/${containerId}`,
  })),
  getViewSettingsById: get((viewSettingsId: string) => ({
    path: path`viewSettings/${viewSettingsId}`,
  })),
  updateViewSettingsById: put((viewSettingsId: string, fields: object) => ({
    path: path`viewSettings/${viewSettingsId}`,
    body: fields,
  })),
  deleteViewSettingsById: remove((viewSettingsId: string) => ({
    path: path`viewSettings/${viewSettingsId}`,
  })),
  createViewSettingsLink: post((viewSettingsId: string, linkedViewSettingsId: string) => ({
    path: path`viewSettings/${viewSettingsId}/links`,
    body: { linkedViewSettingsId },
  })),
  deleteViewSettingsLink: remove((viewSettingsId: string, linkedViewSettingsId: string) => ({
    path: path`viewSettings/${viewSettingsId}/links/${linkedViewSettingsId}`,
  })),
  fetchExportedData: get((exportType: string, format: string, query: Query) => ({
    path: path`export/${exportType}/${format}`,
    query,
  })),
};
