import { OrderedMap, Map as Table } from "immutable";
import { ActivityType, EntityType, OperationType } from "@/client/entityEnums";
import type { AnyAction } from "@/store/actions";
import { appActions } from "@/store/app/actions";
import { projectsActions } from "./actions";
import { Project } from "./Project";
import { projectsReducer, type ProjectsState } from "./reducer";

const getStateAfter = (actions: readonly AnyAction[], state?: ProjectsState) =>
  [{ type: "start" }, ...actions].reduce(projectsReducer, state) as ProjectsState;

const createMemberMessage = (body: unknown, entityId = "s") => ({
  type: ActivityType.ENTITY,
  entityType: EntityType.PROJECT_PERSON,
  operation: OperationType.UPDATE,
  entityId,
  body,
});

const space = { id: "s", name: "Plans", color: "red", organizationId: "w", creatorId: "me" };
const createSpaceAction = projectsActions.onCreateProjectData(space);

test("keeps the fields of a stored space that a response or a feed message does not contain", () => {
  const stored = getStateAfter([createSpaceAction]).projectsData.get("s");
  expect(stored).toEqual(
    Project.make({ id: "s", name: "Plans", color: "red", organizationId: "w" }),
  );

  const fetched = Project.make({ id: "s", name: "Ideas", status: "archived", isPrivate: true });
  const { projectsData } = getStateAfter([
    createSpaceAction,
    projectsActions.onUpdateProjectData({ id: "s", description: "Old" }),
    projectsActions.onFetchProjectSuccess(fetched),
    projectsActions.onUpdateProjectData({ id: "s", color: "blue", description: null }),
    projectsActions.onNameUpdate("unknown", "Nobody's"),
  ]);
  expect(projectsData.toObject()).toEqual({
    s: { ...stored, name: "Ideas", isPrivate: true, color: "blue", description: null },
  });
});

test("keeps spaces in the order in which they were added to the store", () => {
  const ids = Array.from({ length: 40 }, (_, place) => `space ${place}`);
  const bodies = ids.map((id) => ({ id, organizationId: "w" }));
  const { projectsData } = getStateAfter([
    projectsActions.onBatchProjects(bodies.slice(0, 20)),
    projectsActions.onGetOrganizationProjectsSuccess({
      projectsData: OrderedMap(bodies.map(({ id }) => [id, Project.make({ id, name: "New" })])),
      organizationIdByProjectId: Table(),
    }),
  ]);
  expect([...projectsData.keys()]).toEqual(ids);
});

test("adds received members to the stored members of a space, but replaces all stored roles", () => {
  const { projectPeople, projectPeopleRole } = getStateAfter([
    projectsActions.onUpdateProjectPeopleSuccess("s", ["b", "c"], Table({ b: "manager" })),
    projectsActions.onBatchProjectsPeopleIds(Table({ s: ["a", "b"] })),
    projectsActions.onBatchProjectsPeopleRole(Table({ s: Table({ a: "member" }) })),
    projectsActions.onAddProjectPerson(createMemberMessage({ userId: "c", role: "manager" })),
    projectsActions.onUpdateProjectPerson(createMemberMessage({ userId: "d" })),
    projectsActions.onUpdateProjectPeople(
      createMemberMessage([{ userId: "e", role: "owner" }, {}], "other"),
    ),
  ]);
  expect(projectPeople.toObject()).toEqual({ s: ["b", "c", "a", "d"], other: ["e"] });
  expect(projectPeopleRole.toJS()).toEqual({
    s: { a: "member", c: "manager" },
    other: { e: "owner" },
  });
});

test("does not change the state if the received data is malformed or already stored", () => {
  const known = [
    createSpaceAction,
    projectsActions.onBatchProjects([space]),
    projectsActions.onFetchProjectSuccess(Project.from(space), ["a"], Table({ a: "x" })),
    projectsActions.onAddProjectPerson(createMemberMessage({ userId: "a", role: "x" })),
    projectsActions.onUpdateProjectPeople(createMemberMessage([{ userId: "a", role: "x" }])),
    projectsActions.onUpdateProjectFollowerIds("s", ["a"]),
    projectsActions.onBatchConversationsVisibility(Table({ c: false })),
    projectsActions.onSetProjectsHaveUnreadMessages(["s"]),
  ];
  const senseless = [
    projectsActions.onCreateProjectData({ name: "No id" }),
    projectsActions.onBatchProjects([null, { name: "No id" }]),
    projectsActions.onUpdateProjectData("?"),
    projectsActions.onAddProjectPerson(createMemberMessage({ userId: 7 })),
    projectsActions.onUpdateProjectPeople(createMemberMessage(null)),
    projectsActions.onRemoveProjectFollower(createMemberMessage(undefined)),
    projectsActions.onCreateConversationVisibilityData({ isVisible: true }),
  ];
  const state = getStateAfter(known);
  for (const action of [...known, ...senseless]) expect(getStateAfter([action], state)).toBe(state);
  expect(getStateAfter([appActions.onCleanModels()], state)).toBe(getStateAfter([]));
});
