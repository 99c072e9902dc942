import { idOf } from "../../../../service/scenarios";
import { clientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { projectsSettingsActions as actions } from "./actions";

const client = clientForTestFile();
const { state, dispatch } = client;
const projectId = idOf("Website");
const settings = () => state().ProjectsSettingsModel.userProjectsSettingsData.get(projectId);

test("changing one setting of a space keeps the user's other settings for it", async () => {
  await client.signIn("anna");
  const anna = await client.signInElsewhere("anna");
  await anna.call(`PUT projects/${projectId}/userProjectSettings`, { view: "list", zoom: 2 });
  dispatch(actions.onFetchUserProjectSettings(projectId));
  await until(() => settings());
  dispatch(actions.onUpdateUserProjectSettings(projectId, { zoom: 3 }));
  expect(settings()).toEqual({ view: "list", zoom: 3 });
  await until(async () => {
    const stored = await anna.call(`GET projects/${projectId}/userProjectSettings`);
    return (stored.response as { zoom?: number }).zoom === 3;
  });
});
