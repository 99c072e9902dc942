/*
 * Lists the workspaces and roles of the signed-in person, creates workspaces and changes them.
 * Creation builds from the outside in: the workspace, its owner, a sample space, the owner's place
 * in that space, and then its lists. Each step uses ids from the steps before it.
 */
import { randomUUID } from "node:crypto";
import { ORDER_INTERVAL } from "@/models/cards/orderValues";
import { isAdmin, canUserSee, getWorkspaceRole, getVisible } from "../access";
import { getCustomFields } from "../extensions";
import { checkNewId, oneOf, nullable, parseFields, parsePartialFields, text } from "../fields";
import { forbidden } from "../Refusal";
import { routes } from "../routing";
import { addWorkspaceMember, addProject, join } from "../spaces";

export const workspaceRoutes = routes({
  "GET users/self/organizations": ({ data, person }) => {
    // The first filter has no conditions and yields the workspaces of everyone, so canUserSee must
    // narrow them down before they leave the service.
    const organizations = data
      .filter("organization")
      .filter((organization) => canUserSee(data, person.id, "organization", organization));
    return {
      organizations,
      organizationsCustomFields: getCustomFields(
        data,
        organizations.map(({ id }) => id),
      ),
    };
  },

  "GET users/self/organizationRoles": ({ data, person }) =>
    Object.fromEntries(
      data
        .filter("userInOrganization", { userId: person.id, entityStatus: "exists" })
        .map(({ organizationId, role }) => [organizationId, role]),
    ),

  // A new workspace contains a sample space.
  "PUT organizations/{organizationId}/workspace": ({ data, person, params, body }) => {
    const { name } = parseFields(body, { name: text });
    // The client chooses the id of the workspace, so it is checked before the first insert. The
    // space and its lists get random ids.
    const organizationId = checkNewId(data, "organization", params.organizationId);
    const organization = data.insert("organization", {
      id: organizationId,
      name,
      status: "exists",
      createdAt: Date.now(),
      logo: null,
    });
    const userInOrganization = addWorkspaceMember(data, organizationId, person.id, "owner");
    const sampleProject = addProject(data, {
      id: randomUUID(),
      organizationId,
      projectType: "project",
      name: "First steps",
    });
    join(data, sampleProject, person.id, "manager");
    // The places 0, 1 and 2 become one, two and three times ORDER_INTERVAL. This keeps the lists
    // in the written order, with a gap before the first and between neighbours.
    ["To do", "In progress", "Done"].forEach((listName, place) =>
      data.insert("taskList", {
        id: randomUUID(),
        projectId: sampleProject.id,
        name: listName,
        order: ORDER_INTERVAL * (place + 1),
        isArchived: false,
      }),
    );
    return { organization, userInOrganization, sampleProject };
  },

  "PATCH organizations/{organizationId}": (call) => {
    const { data, person, params, body } = call;
    const { id } = getVisible(call, "organization", params.organizationId);
    const role = getWorkspaceRole(data, person.id, id);
    const fields = parsePartialFields(body, {
      name: text,
      logo: nullable(text),
      status: oneOf("exists", "archived"),
    });
    // A change of status needs the role "owner" on top of isAdmin. If an admin sends a name
    // together with the status "archived", the whole request is refused and the name stays as it
    // was.
    if (!isAdmin(role) || (fields.status && role !== "owner")) throw forbidden();
    return data.update("organization", id, { ...fields, modifiedAt: Date.now() });
  },
});
