import { projectsActions } from "@/models/spaces/projects/actions";
import { idOf } from "../../../../service/scenarios";
import { webClientForFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { personalProjectStructureActions as actions } from "./actions";
import { ProjectDroppableType } from "./ProjectGroup";
import { personalProjectStructureSelectors as selectors } from "./selectors";
import { personalProjectStructureReducer as reduce } from "./webReducer";

const client = webClientForFile();
const { state, dispatch, hasEnded } = client;
const { GROUP, LOOSE } = ProjectDroppableType;

const loose = () => selectors.selectUngroupedSpaceIds(state());
const inGroup = (groupId: string) =>
  selectors.selectOrderedProjectIdsByGroupId(state(), { groupId });
const groups = () => selectors.selectSortedProjectGroupIds(state());

/** Fetches the groups and positions again, as another device of the user would. */
async function fetchAnew() {
  client.actions.length = 0;
  dispatch(actions.onFetchPersonalProjectStructure());
  await until(() => client.actions.includes(actions.onBatchProjectOrdersInGroup.type));
}

const placesSent = async () =>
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
  await until(() => loose().length === 3);
});

test("after one space is moved, all other spaces keep their order", async () => {
  expect(loose()).toEqual([cellar, kitchen, website]);
  dispatch(actions.onMoveProjectInStructure(kitchen, 0, LOOSE, null, LOOSE, null));
  const moved = [kitchen, cellar, website];
  expect(loose()).toEqual(moved);
  await hasEnded("moveProjectInStructure", kitchen);
  await fetchAnew();
  expect(loose()).toEqual(moved);

  await client.control("DELETE requests");
  dispatch(projectsActions.onProjectCreate({ id: idOf("Garden"), name: "Garden" }, []));
  await until(async () => (await placesSent()).length > 0);
  expect(loose()).toEqual([idOf("Garden"), ...moved]);
  await fetchAnew();
  expect(await placesSent()).toHaveLength(1); // only the new space has a new position
});

test("shows the same groups on all devices, and keeps the spaces of a deleted group", async () => {
  const [a, b, ...others] = loose() as [string, string];
  dispatch(actions.onCreateProjectGroup("Clients", idOf("Clients")));
  dispatch(actions.onCreateProjectGroup("Own", idOf("Own")));
  expect(groups()).toEqual([idOf("Own"), idOf("Clients")]);
  for (const id of [a, b]) {
    dispatch(actions.onMoveProjectInStructure(id, 0, LOOSE, null, GROUP, idOf("Own")));
  }
  dispatch(actions.onMoveProjectGroup(idOf("Own"), 1));
  expect(loose()).toEqual(others);
  expect(inGroup(idOf("Own"))).toEqual([a, b]); // a collapsed group adds spaces at its end
  await hasEnded("moveProjectInStructure", b);
  await hasEnded("updateProjectGroup", idOf("Own"));
  await fetchAnew();
  expect(groups()).toEqual([idOf("Clients"), idOf("Own")]);
  expect(inGroup(idOf("Own"))).toEqual([a, b]);

  const anna = await client.signInElsewhere("anna");
  await anna.call(`DELETE projectGroups/${idOf("Clients")}`);
  await until(() => groups().length === 1);
  dispatch(actions.onDeleteProjectGroup(idOf("Own")));
  expect(loose()).toEqual([a, b, ...others]);
  await hasEnded("deleteProjectGroup", idOf("Own"));
  await fetchAnew();
  expect(groups()).toEqual([]);
  expect(loose()).toEqual([a, b, ...others]);
  expect(client.alerts()).toEqual([]);
});

test("a space that is moved to another group leaves its previous group", () => {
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
