/*
 * Describes requests about projects, their people and followers, conversations, and the personal
 * order and grouping of projects. Each entry passes a builder function to a helper for one HTTP
 * method, and the builder returns a path with an optional query or body. Ids go through the path
 * tag, which encodes a slash inside an id and throws for an empty id, so a value can't add or
 * remove a segment. No state is kept between calls: an entry depends only on its arguments, and
 * the order of those arguments is part of the contract with callers.
 */
import type { Query } from "@/client/formatUrl";
import { get, patch, post, put, remove } from "./defineEndpoint";
import { path } from "./path";

/**
 * Entries fall into two kinds of body. Arguments such as fields, settings, group and placement
 * become the whole body unchanged, while name, role, people and order are wrapped under their own
 * key: updateProjectOrder with "o1", "u1", "p1" and 3 addresses
 * organizations/o1/users/u1/projectsPersonalOrder/p1 with the body { order: 3 }. The two
 * userProjectSettings entries take null first, so the project id must stay the second argument. In
 * getConversation the segment after projects is an organization id, and people is a list in the
 * query, which formatUrl writes as people=u1,u2 and leaves out when it is empty.
 */
export const spaces = {
  getProject: get((projectId: string, query: Query) => ({
    path: path`projects/${projectId}`,
    query,
  })),
  createProject: put((projectId: string, fields: object) => ({
    path: path`projects/${projectId}`,
    body: fields,
  })),
  updateProject: patch((projectId: string, fields: object) => ({
    path: path`projects/${projectId}`,
    body: fields,
  })),
  copySpace: post((projectId: string, name: string) => ({
    path: path`projects/${projectId}/copy`,
    body: { name },
  })),
  setProjectLatestVisit: put((projectId: string) => ({
    path: path`projects/${projectId}/latestVisit`,
  })),
  getUserProjectSettings: get((_ignored: null, projectId: string) => ({
    path: path`projects/${projectId}/userProjectSettings`,
  })),
  setUserProjectSettings: put((_ignored: null, projectId: string, settings: object) => ({
    path: path`projects/${projectId}/userProjectSettings`,
    body: settings,
  })),

  addUserToProjectPeople: put((projectId: string, userId: string, role: string) => ({
    path: path`projects/${projectId}/people/${userId}`,
    body: { role },
  })),
  updateProjectPeopleRole: put((projectId: string, userId: string, role: string) => ({
    path: path`projects/${projectId}/people/${userId}`,
    body: { role },
  })),
  removeProjectPeopleRole: remove((projectId: string, userId: string) => ({
    path: path`projects/${projectId}/people/${userId}`,
  })),
  addUsersToProjectPeople: put((projectId: string, people: readonly object[]) => ({
    path: path`projects/${projectId}/people`,
    body: { people },
  })),
  addUserToProjectFollowers: put((projectId: string, userId: string) => ({
    path: path`projects/${projectId}/followers/${userId}`,
  })),
  removeProjectFollower: remove((projectId: string, userId: string) => ({
    path: path`projects/${projectId}/followers/${userId}`,
  })),

  getOrganizationProjects: get((organizationId: string, query: Query) => ({
    path: path`organizations/${organizationId}/projects`,
    query,
  })),
  getOrganizationProjectsProple: get((organizationId: string) => ({
    path: path`organizations/${organizationId}/projects/people`,
  })),
  getOrganizationProjectsHaveUnreadMessages: get((organizationId: string) => ({
    path: path`organizations/${organizationId}/projects/unreadMessages`,
  })),
  getOrganizationProjectsGuestInProject: get((organizationId: string) => ({
    path: path`organizations/${organizationId}/projects/guests`,
  })),
  getArchivedProjectsViewData: get((organizationId: string) => ({
    path: path`organizations/${organizationId}/archivedProjectsViewData`,
  })),
  getOrganizationViewData: get((organizationId: string) => ({
    path: path`_internal/organizations/${organizationId}/viewData`,
  })),
  getBackgroundResources: get((organizationId: string) => ({
    path: path`_internal/organizations/${organizationId}/backgroundResources`,
  })),

  getProjectViewData: get((projectId: string, query: Query = {}) => ({
    path: path`_internal/projects/${projectId}/viewData`,
    query,
  })),
  getConversationViewData: get(
    (organizationId: string, conversationUserId: string, query: Query = {}) => ({
      path: path`_internal/conversationViewData/${organizationId}/${conversationUserId}`,
      query,
    }),
  ),

  getConversation: get((organizationId: string, people: readonly string[]) => ({
    path: path`projects/${organizationId}/conversation`,
    query: { people },
  })),
  getUserOrganizationConversationsSettings: get((organizationId: string) => ({
    path: path`organizations/${organizationId}/conversations/settings`,
  })),
  updateConversationVisibility: put(
    (organizationId: string, conversationHash: string, isVisible: boolean) => ({
      path: path`organizations/${organizationId}/conversationByHash/${conversationHash}/settings`,
      body: { conversationHash, isVisible },
    }),
  ),
  getLatestActiveUserConversations: get((organizationId: string, count: number) => ({
    path: path`_internal/organizations/${organizationId}/latestActiveConversations`,
    query: { count },
  })),

  getProjectsPersonalOrder: get((organizationId: string, userId: string) => ({
    path: path`organizations/${organizationId}/users/${userId}/projectsPersonalOrder`,
  })),
  updateProjectOrder: patch(
    (organizationId: string, userId: string, projectId: string, order: number) => ({
      path: path`organizations/${organizationId}/users/${userId}/projectsPersonalOrder/${projectId}`,
      body: { order },
    }),
  ),
  getPersonalProjectStructure: get((organizationId: string) => ({
    path: path`personalProjectStructure/${organizationId}`,
  })),
  createProjectGroup: post((group: object) => ({ path: path`projectGroups`, body: group })),
  updateProjectGroup: patch((groupId: string, fields: object) => ({
    path: path`projectGroups/${groupId}`,
    body: fields,
  })),
  deleteProjectGroup: remove((groupId: string) => ({ path: path`projectGroups/${groupId}` })),
  moveProjectInStructure: put((organizationId: string, projectId: string, placement: object) => ({
    path: path`personalProjectStructure/${organizationId}/${projectId}`,
    body: placement,
  })),
};
