import { idOf } from "../../../../service/scenarios";
import { clientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { integrationsActions } from "./actions";

const client = clientForTestFile();
const { dispatch } = client;
const integrations = () => [...client.state().IntegrationsModel.integrationsData.values()];
const extensionId = idOf("agile");

beforeAll(() => client.signIn("anna"));

test("removes an integration when the service refuses to start it", async () => {
  await client.control("POST faults", {
    path: "organizations/*/integrations/*",
    status: 500,
    times: 1,
  });
  dispatch(integrationsActions.onStartIntegration(extensionId));
  expect(integrations()).toEqual([{ status: "inProgress" }]);
  await until(() => client.takeAlerts().some((text) => text.startsWith("Failed to start")));
  expect(integrations()).toEqual([]);
});

test("saves that the user has seen the result of an integration", async () => {
  for (let run = 1; run <= 2; run++) {
    dispatch(integrationsActions.onStartIntegration(extensionId));
    expect(integrations()[0]?.status).toBe("inProgress");
    await until(() => integrations()[0]?.status === "success");
  }
  dispatch(integrationsActions.onConfirmIntegrationsStatus([extensionId]));
  await until(() => integrations()[0]?.userConfirmedStatus);

  dispatch(integrationsActions.onInit());
  await until(() => client.actions.includes("IntegrationsModel/onBatchIntegrations"));
  expect(integrations()).toMatchObject([{ extensionId, userConfirmedStatus: true }]);
});
