/*
 * Answers the requests of a starting web client: the version of the app, and one bundle with the
 * spaces of a workspace, their people and what is unread. The bundle is computed anew from the
 * data for each call.
 */
import { expo } from "../../app.json";
import { hasUnreadMessages } from "../chat";
import { formatUnreadNotifications } from "../notifications";
import { routes } from "../routing";
import { getProjectPeople } from "../spaces";
import { getVisibleProjects } from "./spaces";

/** Routes that only the web client uses, when it starts or shortly after. */
export const webStartRoutes = routes({
  "GET _internal/appVersion/{platform}": () => ({ versionCode: expo.version }),

  "GET _internal/organizations/{organizationId}/backgroundResources": (call) => {
    const { data, person } = call;
    const projects = getVisibleProjects(call);
    // The people and the unread chats are both looked up from this list, so neither names a space
    // that is absent from projects.
    const ids = projects.map(({ id }) => id);
    return {
      projects,
      projectsPeople: Object.fromEntries(ids.map((id) => [id, getProjectPeople(data, id)])),
      projectIdsWithUnreadMessages: ids.filter((id) => hasUnreadMessages(data, person.id, id)),
      unreadNotifications: formatUnreadNotifications(data, person.id),
    };
  },
});
