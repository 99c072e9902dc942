import type { Data } from "../Data";
import type { User } from "../entities";
import {
  emailAddress,
  nonEmptyText,
  nullable,
  parseFields,
  parsePartialFields,
  text,
} from "../fields";
import { forbidden, Refusal } from "../Refusal";
import { routes } from "../routing";
import { findFirstProject, getProjectPeople } from "../spaces";

export const accountRoutes = routes({
  "GET users/self": ({ person }) => person,

  "PATCH users/self": ({ data, person, body }) => {
    const fields = parsePartialFields(body, {
      firstName: text,
      lastName: text,
      avatarUrl: nullable(text),
      nickname: text,
      email: emailAddress,
      locale: text,
    });
    if (fields.email !== undefined) refuseTakenEmail(data, person, fields.email);
    return data.update("user", person.id, fields);
  },

  "PATCH users/self/password": ({ data, person, body }) => {
    const { currentPassword, newPassword } = parseFields(body, {
      currentPassword: text,
      newPassword: nonEmptyText,
    });
    if (!data.hasPassword(person.id, currentPassword)) {
      throw new Refusal(403, "ERROR_PASSWORD_CHANGE_FORBIDDEN");
    }
    data.setPassword(person.id, newPassword);
  },

  "PATCH users/self/email": ({ data, person, body }) => {
    const { currentPassword, email } = parseFields(body, {
      currentPassword: text,
      email: emailAddress,
    });
    if (!data.hasPassword(person.id, currentPassword)) {
      throw new Refusal(403, "CURRENT_PASSWORD_DOES_NOT_MATCH");
    }
    refuseTakenEmail(data, person, email);
    data.update("user", person.id, { email });
  },

  "DELETE users/self/deleteAvatar": ({ data, person }) =>
    void data.update("user", person.id, { avatarUrl: null }),

  // Refuses to delete the account of a user who owns a workspace with other members.
  "DELETE users/self": ({ data, person, signOut }) => {
    const entityStatus = "exists";
    const memberships = data.filter("userInOrganization", { userId: person.id, entityStatus });
    const isNeeded = memberships.some(
      ({ organizationId, role }) =>
        role === "owner" &&
        data
          .filter("userInOrganization", { organizationId, entityStatus })
          .some(({ userId }) => userId !== person.id && !data.get("user", userId)?.isBot),
    );
    if (isNeeded) throw forbidden();
    for (const { id } of memberships) {
      data.update("userInOrganization", id, { entityStatus: "deleted" });
    }
    data.update("user", person.id, { status: "deleted" });
    signOut();
  },

  // Feedback is not stored. Tests find it in the recorded requests.
  "POST analytics/userFeedback": ({ person, body }) => ({
    userId: person.id,
    ...parseFields(body, { feedback: text, feedbackType: text }),
  }),

  // The app sends the id of the last open workspace, or "null" to get the user's first workspace.
  "GET users/self/initialData/{organizationId}": ({ data, person, params }) => {
    const membership = findMembership(data, person.id, params.organizationId);
    if (!membership) return {};
    const { id, organizationId } = membership;
    const firstProject = findFirstProject(data, person.id, organizationId);
    return {
      currentOrganization: data.get("organization", organizationId),
      currentUserInOrganization: { id },
      firstProject,
      firstProjectPeople: firstProject && getProjectPeople(data, firstProject.id),
    };
  },

  // This local service sends no push messages, so it stores no devices.
  "PUT users/self/pushDevices/{deviceId}": ({ person }) => ({ userId: person.id }),
  "DELETE users/self/pushDevices/{deviceId}": ({ person }) => ({ userId: person.id }),
});

function refuseTakenEmail(data: Data, person: User, email: string) {
  if (email !== person.email && data.find("user", { email })) {
    throw new Refusal(409, "ERROR_DUPLICATE_USER");
  }
}

/**
 * Returns the user's membership in this workspace. If there is none, or if the workspace is
 * archived, returns the membership in another workspace.
 */
function findMembership(data: Data, userId: string, organizationId: string) {
  const memberships = data
    .filter("userInOrganization", { userId, entityStatus: "exists" })
    .filter((place) => data.get("organization", place.organizationId)?.status === "exists");
  return memberships.find((place) => place.organizationId === organizationId) ?? memberships[0];
}
