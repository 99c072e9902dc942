import { see } from "../access";
import { linkId } from "../entities";
import { routes, type Call } from "../routing";

/** Routes for a user's own settings in a space. */
export const projectSettingsRoutes = routes({
  "GET projects/{projectId}/userProjectSettings": answer,
  "PUT projects/{projectId}/userProjectSettings": (call) => {
    const own = ownSettings(call);
    const settings = { ...own.settings, ...call.body };
    call.data.put("userProjectSettings", { ...own, settings });
    return answer(call);
  },
});

function answer(call: Call<"projectId">) {
  const { projectId, userId, settings } = ownSettings(call);
  return { ...settings, projectId, userId };
}

function ownSettings(call: Call<"projectId">) {
  const { id: projectId } = see(call, "project", call.params.projectId);
  const userId = call.person.id;
  const id = linkId(projectId, userId);
  return call.data.get("userProjectSettings", id) ?? { id, projectId, userId, settings: {} };
}
