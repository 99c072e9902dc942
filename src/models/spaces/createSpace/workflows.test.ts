import { projectsSelectors } from "@/models/spaces/selectors";
import { clientForTestFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";
import { createSpaceActions } from "./actions";

const client = clientForTestFile();
const { dispatch, state } = client;
const [projectId, anna, mia] = ["Garden", "anna", "mia"].map(idOf) as [string, string, string];

test("creates a space with the members from the form, and makes its creator the manager", async () => {
  await client.signIn("anna");
  await client.control("DELETE requests");
  dispatch(createSpaceActions.onChangeSpaceName("Garden"));
  dispatch(createSpaceActions.onChangeSpacePurpose("Grill"));
  [anna, mia].forEach((id) => dispatch(createSpaceActions.onAddSpaceMember(id)));
  dispatch(createSpaceActions.onCreateSpace(projectId));
  dispatch(createSpaceActions.onResetCreateSpaceData());

  const rolesOf = () =>
    projectsSelectors.selectProjectPeopleRole(state(), { projectId }).toObject();
  await until(() => rolesOf()[mia]);
  expect(rolesOf()).toEqual({ [anna]: "manager", [mia]: "member" });
  await until(async () => (await client.requests()).some(({ path }) => path.includes("followers")));
  const [first, ...others] = (await client.requests())
    .filter(({ method, path }) => method === "PUT" && path.includes(projectId))
    .map(({ path }) => path);
  expect(first).toBe(`projects/${projectId}`);
  expect(others.sort()).toEqual([
    `projects/${projectId}/followers/${anna}`,
    `projects/${projectId}/people/${mia}`,
  ]);
});
