import { randomUUID } from "node:crypto";
import { ORDER_INTERVAL } from "@/models/cards/orderValues";
import { isAdmin, maySee, roleIn, see } from "../access";
import { customFieldsOf } from "../extensions";
import { newId, oneOf, orNull, readAll, readFields, text } from "../fields";
import { forbidden } from "../Refusal";
import { routes } from "../routing";
import { addMember, addProject, join } from "../spaces";

export const workspaceRoutes = routes({
  "GET users/self/organizations": ({ data, person }) => {
    const organizations = data
      .filter("organization")
      .filter((organization) => maySee(data, person.id, "organization", organization));
    return {
      organizations,
      organizationsCustomFields: customFieldsOf(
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
    const { name } = readAll(body, { name: text });
    const organizationId = newId(data, "organization", params.organizationId);
    const organization = data.insert("organization", {
      id: organizationId,
      name,
      status: "exists",
      createdAt: Date.now(),
      logo: null,
    });
    const userInOrganization = addMember(data, organizationId, person.id, "owner");
    const sampleProject = addProject(data, {
      id: randomUUID(),
      organizationId,
      projectType: "project",
      name: "First steps",
    });
    join(data, sampleProject, person.id, "manager");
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
    const { id } = see(call, "organization", params.organizationId);
    const role = roleIn(data, person.id, id);
    const fields = readFields(body, {
      name: text,
      logo: orNull(text),
      status: oneOf("exists", "archived"),
    });
    if (!isAdmin(role) || (fields.status && role !== "owner")) throw forbidden();
    return data.update("organization", id, { ...fields, modifiedAt: Date.now() });
  },
});
