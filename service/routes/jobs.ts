import { routes } from "../routing";

export const jobRoutes = routes({
  "GET users/self/{organizationId}/jobStatuses": ({ data, person, params }) =>
    data.filter("jobStatus", { userId: person.id, organizationId: params.organizationId }),
});
