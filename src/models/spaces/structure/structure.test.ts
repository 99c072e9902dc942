import { projectsActions } from "@/models/spaces/projects/actions";
import { idOf } from "../../../../service/scenarios";
import { webClientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { personalProjectStructureActions as actions } from "./actions";
import { ProjectDroppableType } from "./ProjectGroup";
import { personalProjectStructureSelectors as selectors } from "./webSelectors";
import { personalProjectStructureReducer as reduce } from "./webReducer";

const client = webClientForTestFile();
const { state, dispatch, hasEnded } = client;
const { GROUP, LOOSE } = ProjectDroppableType;

const getUngroupedIds = () => selectors.selectUngroupedSpaceIds(state());
const getIdsInGroup = (groupId: string) =>
  selectors.selectOrderedProjectIdsByGroupId(state(), { groupId });
const getGroupIds = () => selectors.selectSortedProjectGroupIds(state());

/** Fetches the groups and positions again, as another device of the user would. */
async function refetchStructure() {
  client.actions.length = 0;
  dispatch(actions.onFetchPersonalProjectStructure());
  await until(() => client.actions.includes(actions.onBatchProjectOrdersInGroup.type));
}

const getPositionRequests = async () =>
  (await client.requests()).filter(
    ({ method, path }) => method === "PUT" && path.startsWith("personalProjectStructure"),
  );

const [website, cellar, kitchen] = ["Website", "Cellar", "Kitchen"].map(idOf) as [
  string,
  string,
  string,
];

beforeAll(async () => {
  await client.signIn("anna");
  const anna = await client.signInElsewhere("anna");
  for (const name of ["Cellar", "Kitchen"]) {
    const space = { organizationId: idOf("acme"), projectType: "project", name, projectPeople: [] };
    await anna.call(`PUT projects/${idOf(name)}`, space);
  }
  await until(() => getUngroupedIds().length === 3);
});

test("after one space is moved, all other spaces keep their order", async () => {
  expect(getUngroupedIds()).toEqual([cellar, kitchen, website]);
  dispatch(actions.onMoveProjectInStructure(kitchen, 0, LOOSE, null, LOOSE, null));
  const moved = [kitchen, cellar, website];
  expect(getUngroupedIds()).toEqual(moved);
  await hasEnded("moveProjectInStructure", kitchen);
  await refetchStructure();
  expect(getUngroupedIds()).toEqual(moved);

  await client.control("DELETE requests");
  dispatch(projectsActions.onProjectCreate({ id: idOf("Garden"), name: "Garden" }, []));
  await until(async () => (await getPositionRequests()).length > 0);
  expect(getUngroupedIds()).toEqual([idOf("Garden"), ...moved]);
  await refetchStructure();
  expect(await getPositionRequests()).toHaveLength(1); // only the new space has a new position
});

test("shows the same groups of spaces on all devices of the user", async () => {
  const [a, b, ...others] = getUngroupedIds() as [string, string];
  dispatch(actions.onCreateProjectGroup("Clients", idOf("Clients")));
  dispatch(actions.onCreateProjectGroup("Own", idOf("Own")));
  expect(getGroupIds()).toEqual([idOf("Own"), idOf("Clients")]);
  for (const id of [a, b]) {
    dispatch(actions.onMoveProjectInStructure(id, 0, LOOSE, null, GROUP, idOf("Own")));
  }
  dispatch(actions.onMoveProjectGroup(idOf("Own"), 1));
  expect(getUngroupedIds()).toEqual(others);
  expect(getIdsInGroup(idOf("Own"))).toEqual([a, b]); // a collapsed group adds spaces at its end
  await hasEnded("moveProjectInStructure", b);
  await hasEnded("updateProjectGroup", idOf("Own"));
  await refetchStructure();
  expect(getGroupIds()).toEqual([idOf("Clients"), idOf("Own")]);
  expect(getIdsInGroup(idOf("Own"))).toEqual([a, b]);

  const anna = await client.signInElsewhere("anna");
  await anna.call(`DELETE projectGroups/${idOf("Clients")}`);
  await until(() => getGroupIds().length === 1);
  dispatch(actions.onDeleteProjectGroup(idOf("Own")));
  expect(getUngroupedIds()).toEqual([a, b, ...others]);
  await hasEnded("deleteProjectGroup", idOf("Own"));
  await refetchStructure();
  expect(getGroupIds()).toEqual([]);
  expect(getUngroupedIds()).toEqual([a, b, ...others]);
  expect(client.alerts()).toEqual([]);
});

test("removes a space from its previous group when it is moved to another one", () => {
  const place = (groupId: string) => ({ groupId, projectId: website, order: 1 });
  const moved = [
    actions.onCreateProjectInGroupData(place("a")),
    actions.onCreateProjectInGroupData(place("b")),
    actions.onUpdateProjectInGroupData(place("a")),
  ];
  const orders = moved.map((_, end) =>
    moved
      .slice(0, end + 1)
      .reduce(reduce, undefined as never)
      .projectOrderByGroupId.toJS(),
  );
  expect(orders).toEqual([
    { a: { [website]: 1 } },
    { a: {}, b: { [website]: 1 } },
    { a: { [website]: 1 }, b: {} },
  ]);
});
