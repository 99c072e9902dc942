import { usersReducer } from "@/models/accounts/users/reducer";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import { tasksReducer } from "@/models/cards/tasks/reducer";
import { viewDataActions } from "@/models/loading/actions";
import { parseProjectViewData } from "@/models/loading/parseViewData";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsReducer } from "@/models/spaces/projects/reducer";
import { organizationsReducer } from "@/models/workspaces/organizations/reducer";
import type { AnyAction } from "@/store/actions";
import type { RootState } from "@/store/rootState";
import { listsDomainSelectors } from "./domainSelectors";
import { listsReducer } from "./reducer";
import { listsSelectors } from "./selectors";

const reduce = (state: RootState | undefined, action: AnyAction) =>
  ({
    UsersModel: usersReducer(state?.UsersModel, action),
    OrganizationsModel: organizationsReducer(state?.OrganizationsModel, action),
    ProjectsModel: projectsReducer(state?.ProjectsModel, action),
    ListsModel: listsReducer(state?.ListsModel, action),
    TasksModel: tasksReducer(state?.TasksModel, action),
  }) as RootState;

/** A space with the lists "…1", "…2" and "…10" in this order, and a card in the first. */
const space = (projectId: string, isPrivate: boolean) => [
  projectsActions.onCreateProjectData({ id: projectId, isPrivate, organizationId: "w" }),
  viewDataActions.onFetchProjectViewDataSuccess(
    projectId,
    parseProjectViewData({
      lists: [10, 2, 1].map((order) => ({ id: `${projectId}${order}`, order, projectId })),
      tasks: [{ id: `card of ${projectId}`, taskListId: `${projectId}1`, order: 1, projectId }],
      taskPeople: {},
      checklistsItemsBasicData: [],
    }),
  ),
];

test("lists and cards show in their order, and only where the person may see the space", () => {
  const state = [...space("open", false), ...space("secret", true)].reduce<RootState | undefined>(
    reduce,
    undefined,
  ) as RootState;
  const { selectProjectListIdsInOrder, selectProjectIdByListId } = listsSelectors;
  const { selectTaskIdsByListId } = listsDomainSelectors;
  expect(selectProjectListIdsInOrder(state, { projectId: "open" })).toEqual([
    "open1",
    "open2",
    "open10",
  ]);
  expect(selectProjectIdByListId(state, { listId: "open1" })).toBe("open");
  expect(selectTaskIdsByListId(state, { listId: "open1" })).toEqual(["card of open"]);
  expect(tasksDomainSelectors.selectTaskIds(state)).toEqual(["card of open"]);

  expect(selectProjectListIdsInOrder(state, { projectId: "secret" })).toEqual([]);
  expect(selectProjectIdByListId(state, { listId: "secret1" })).toBeNull();
  expect(selectTaskIdsByListId(state, { listId: "secret1" })).toBeUndefined();
  expect(tasksDomainSelectors.selectAllTaskIds(state)).toHaveLength(2);
});
