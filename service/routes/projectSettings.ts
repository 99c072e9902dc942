import { getVisible } from "../access";
import { createLinkId } from "../entities";
import { routes, type Call } from "../routing";

/** Routes for a user's own settings in a space. */
export const userSpaceSettingsRoutes = routes({
  "GET projects/{projectId}/userProjectSettings": createSettingsResponse,
  "PUT projects/{projectId}/userProjectSettings": (call) => {
    const own = getOwnSettings(call);
    const settings = { ...own.settings, ...call.body };
    call.data.put("userProjectSettings", { ...own, settings });
    return createSettingsResponse(call);
  },
});

function createSettingsResponse(call: Call<"projectId">) {
  const { projectId, userId, settings } = getOwnSettings(call);
  return { ...settings, projectId, userId };
}

function getOwnSettings(call: Call<"projectId">) {
  const { id: projectId } = getVisible(call, "project", call.params.projectId);
  const userId = call.person.id;
  const id = createLinkId(projectId, userId);
  return call.data.get("userProjectSettings", id) ?? { id, projectId, userId, settings: {} };
}
