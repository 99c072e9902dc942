import { getVisible } from "../access";
import { getAttachedFiles } from "../cards";
import { getMessages } from "../chat";
import { routes } from "../routing";
import { isVisible, getProjectPeople } from "../spaces";
import { getVisibleProjects } from "./spaces";

/** Routes that only the web client uses. They return data from a whole workspace, space or card. */
export const overviewRoutes = routes({
  "GET _internal/organizations/{organizationId}/tagsOverview": (call) => {
    const { data, params } = call;
    const tasks = getVisibleProjects(call).flatMap(({ id: projectId }) =>
      data.filter("task", { projectId }),
    );
    return {
      tagsData: data.filter("tag", { organizationId: params.organizationId }),
      tasksTagIds: Object.fromEntries(
        tasks.map(({ id: taskId }) => [
          taskId,
          data.filter("taskTags", { taskId }).map(({ tagId }) => tagId),
        ]),
      ),
    };
  },

  "GET _internal/organizations/{organizationId}/latestActiveConversations": (call) => {
    const { data, person, query } = call;
    return getVisibleProjects(call)
      .filter((project) => project.projectType !== "project" && isVisible(data, person.id, project))
      .flatMap(({ id }) => getMessages(data, id).slice(-1))
      .sort((a, b) => b.createdAt - a.createdAt)
      .slice(0, Number(query.get("count")))
      .map(({ id: messageId, containerId, createdAt }) => ({ messageId, containerId, createdAt }));
  },

  "GET organizations/{organizationId}/archivedProjectsViewData": (call) => {
    const projects = getVisibleProjects(call).filter(({ status }) => status === "archived");
    return {
      projects,
      projectsPeople: Object.fromEntries(
        projects.map(({ id }) => [id, getProjectPeople(call.data, id)]),
      ),
    };
  },

  // The parameter `page` is the id of the first file on a page.
  "GET _internal/tasks/{taskId}/files": (call) => {
    const files = getAttachedFiles(call.data, getVisible(call, "task", call.params.taskId).id);
    const start = files.findIndex(({ id }) => id === call.query.get("page"));
    const end = Math.max(start, 0) + Number(call.query.get("limit"));
    return { files: files.slice(Math.max(start, 0), end), nextPage: files[end]?.id ?? null };
  },

  "GET export/boardCards/csv": (call) => {
    const { id: projectId, name } = getVisible(call, "project", call.query.get("projectId") ?? "");
    const isArchived = call.query.get("exportArchivedCards") === "true";
    const cards = call.data.filter("task", { projectId, isArchived });
    const lines = [["Name", "Status"], ...cards.map((card) => [card.name, card.status])];
    const quote = (text: string) => `"${text.replaceAll('"', '""')}"`;
    return {
      filename: `${name}.csv`,
      csv: lines.map((line) => line.map(quote).join(",")).join("\n"),
    };
  },
});
