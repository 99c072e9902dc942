import { maySee, roleIn } from "../access";
import { forbidden, notFound } from "../Refusal";
import { pick, routes } from "../routing";

export const workspaceRoutes = routes({
  "GET users/self/organizations": ({ data, person }) => ({
    organizations: data
      .filter("organization")
      .filter((organization) => maySee(data, person.id, "organization", organization)),
    organizationsCustomFields: {},
  }),

  "PATCH organizations/{organizationId}": ({ data, person, params, body }) => {
    const role = roleIn(data, person.id, params.organizationId);
    if (!role) throw notFound();
    if (role !== "owner" && role !== "admin") throw forbidden();
    return data.update("organization", params.organizationId, pick(body, "name", "logo", "status"));
  },
});
