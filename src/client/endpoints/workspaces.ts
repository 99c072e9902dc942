/*
 * Describes requests that manage organizations: their creation, members and roles, invitations,
 * extensions and custom fields. Each entry wraps a builder that maps positional arguments to a
 * path and, for some, a query or body. The builders share no state, and the path tag rejects an
 * empty or missing id by throwing, so a request for one member can't turn into a request for the
 * whole list of people.
 */
import type { Query } from "@/client/formatUrl";
import { get, patch, post, put, remove } from "./defineEndpoint";
import { path } from "./path";

/**
 * The order of arguments doesn't always match the order in the path. The builder in
 * inviteUserToConversation takes the user id second and the conversation id last, but "o1", "u1",
 * an email and "c1" give organizations/o1/conversations/c1/people/u1. All four are strings, so
 * swapped arguments still compile. Extension relations are read by target type and id, but updated
 * and deleted by relation type, with the relation itself in the body. The delete therefore needs
 * its body: the path alone names only the namespace and the type.
 */
export const workspaces = {
  createWorkspace: put((organizationId: string, fields: object) => ({
    path: path`organizations/${organizationId}/workspace`,
    body: fields,
  })),
  createOrganization: put((organizationId: string, fields: object) => ({
    path: path`organizations/${organizationId}`,
    body: fields,
  })),
  updateOrganization: patch((organizationId: string, fields: object) => ({
    path: path`organizations/${organizationId}`,
    body: fields,
  })),
  getOrganizationPeople: get((organizationId: string) => ({
    path: path`organizations/${organizationId}/people`,
  })),
  updateUserRole: patch((organizationId: string, userId: string, role: string) => ({
    path: path`organizations/${organizationId}/people/${userId}/role`,
    body: { role },
  })),
  deactivateUserFromOrganization: patch((organizationId: string, userId: string) => ({
    path: path`organizations/${organizationId}/people/deactivate/${userId}`,
  })),
  reactivateUserFromOrganization: patch((organizationId: string, userId: string) => ({
    path: path`organizations/${organizationId}/people/reactivate/${userId}`,
  })),
  deleteGuestFromAllSpaces: remove((organizationId: string, userId: string) => ({
    path: path`organizations/${organizationId}/people/${userId}/deleteGuestFromAllSpaces`,
  })),

  inviteUsersToConversations: put((organizationId: string, users: readonly object[]) => ({
    path: path`organizations/${organizationId}/conversations/people`,
    body: { users },
  })),
  inviteUserToConversation: put(
    (organizationId: string, userId: string, email: string, conversationId: string) => ({
      path: path`organizations/${organizationId}/conversations/${conversationId}/people/${userId}`,
      body: { email },
    }),
  ),
  inviteUserToOrganization: put((organizationId: string, userId: string, email: string) => ({
    path: path`organizations/${organizationId}/people/${userId}`,
    body: { email },
  })),
  inviteGuestsToOrganization: post(
    (organizationId: string, guestMails: readonly string[], projectIds: readonly string[]) => ({
      path: path`organizations/${organizationId}/people/inviteGuests`,
      body: { guestMails, projectIds },
    }),
  ),
  resendInvitationToOrganization: post((organizationId: string, userId: string) => ({
    path: path`organizations/${organizationId}/people/${userId}/resendInvitation`,
  })),
  generateInvitationLink: get((organizationId: string, userId: string) => ({
    path: path`organizations/${organizationId}/people/${userId}/generateInvitationLink`,
  })),

  getOrganizationExtensions: get((organizationId: string, query: Query = {}) => ({
    path: path`organizations/${organizationId}/extensions`,
    query,
  })),
  updateExtensionStatusInOrganization: patch(
    (organizationId: string, extensionId: string, status: string) => ({
      path: path`organizations/${organizationId}/extensions/${extensionId}`,
      body: { status },
    }),
  ),
  getExtensionRelation: get((namespace: string, targetType: string, targetId: string) => ({
    path: path`extension/${namespace}/${targetType}/${targetId}/relationData`,
  })),
  updateExtensionRelation: patch((namespace: string, relationType: string, relation: object) => ({
    path: path`extension/${namespace}/${relationType}`,
    body: relation,
  })),
  deleteExtensionRelation: remove((namespace: string, relationType: string, relation: object) => ({
    path: path`extension/${namespace}/${relationType}`,
    body: relation,
  })),
  getCustomFields: get((targetType: string, targetId: string) => ({
    path: path`customFields/${targetType}/${targetId}`,
  })),
  updateCustomFields: patch((targetType: string, targetId: string, values: object) => ({
    path: path`customFields/${targetType}/${targetId}`,
    body: values,
  })),
};
