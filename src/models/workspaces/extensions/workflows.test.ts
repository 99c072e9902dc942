import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { requestActions } from "@/store/requests/actions";
import { requestSelectors } from "@/store/requests/selectors";
import { clientForTestFile } from "../../../../test/client";
import { idOf } from "../../../../test/service";
import { until } from "../../../../test/until";
import { extensionsActions } from "./actions";
import { extensionsSelectors } from "./selectors";

const client = clientForTestFile();

const { isIdle, state } = client;
const getRequests = async () =>
  (await client.requests())
    .filter(({ path }) => /extensions|customFields/.test(path))
    .map(({ method, path, body }) => ({ request: `${method} ${path}`, body }));

beforeAll(() => client.signIn("anna"));
beforeEach(() => client.control("DELETE requests"));

const agileProps = { extensionNamespace: "agile", organizationId: idOf("acme") } as const;
const fetchAction = extensionsActions.onFetchOrganizationExtensions(["agile"]);

test("fetches extensions only once when several boards open", async () => {
  client.dispatch(fetchAction);
  client.dispatch(fetchAction);
  await until(isIdle);
  client.dispatch(fetchAction);
  expect(extensionsSelectors.selectIsExtensionEnabledInOrganization(state(), agileProps)).toBe(
    true,
  );
  expect(await getRequests()).toHaveLength(1);
});

test.each([
  {
    name: "extensions",
    path: `organizations/${idOf("acme")}/extensions`,
    action: fetchAction,
    request: { requestType: "getOrganizationExtensions", objectId: [idOf("acme"), "agile"] },
  },
  {
    name: "custom fields",
    path: `customFields/project/${idOf("Website")}`,
    action: extensionsActions.onFetchCustomFields("project", idOf("Website")),
    request: { requestType: "getCustomFields", objectId: ["project", idOf("Website")] },
  },
] as const)("fetches the $name of a board again after the service was unavailable", async (row) => {
  await client.control("POST faults", { path: row.path, status: 503, times: 1 });
  client.dispatch(requestActions.onSetDirtyRequests());
  client.dispatch(row.action);
  await until(() => requestSelectors.selectRequestIsFailure(state(), row.request));
  await until(() => requestSelectors.selectRequestIsSuccess(state(), row.request), 4000);
  expect(await getRequests()).toHaveLength(2);
  client.takeAlerts();
});

test("enables an extension for all spaces when the workspace enables it", async () => {
  const acme = idOf("acme");
  const isOn = () =>
    extensionsSelectors.selectIsExtensionEnabled(state(), {
      ...agileProps,
      projectId: idOf("Website"),
    });
  client.dispatch(
    extensionsActions.onSetExtensionEnabledStatus(idOf("agile"), acme, "specific-spaces"),
  );
  expect(isOn()).toBe(false);
  await until(isIdle);
  client.dispatch(
    extensionsActions.onSetIsExtensionEnabledForOrganization(idOf("agile"), acme, true),
  );
  expect(isOn()).toBe(true);
  await until(isIdle);
  expect(await getRequests()).toEqual(
    expect.arrayContaining([
      {
        request: `PATCH customFields/organization/${acme}`,
        body: { "agile.enabledStatus": "all-spaces" },
      },
      {
        request: `PATCH organizations/${acme}/extensions/${idOf("agile")}`,
        body: { status: "exists" },
      },
    ]),
  );
  expect(client.alerts()).toEqual([]);
});

test("keeps an extension disabled when an older response says that it is enabled", async () => {
  const acme = idOf("acme");
  const isOn = () =>
    extensionsSelectors.selectIsExtensionEnabledInOrganization(state(), agileProps);
  const path = `organizations/${acme}/extensions`;
  await client.control("POST faults", { path: `${path}/${idOf("agile")}`, drop: true, times: 1 });
  client.dispatch(requestActions.onSetDirtyRequests());
  client.dispatch(
    extensionsActions.onSetIsExtensionEnabledForOrganization(idOf("agile"), acme, false),
  );
  client.dispatch(fetchAction);
  await client.hasEnded("getOrganizationExtensions", [acme, "agile"]);
  expect(isOn()).toBe(false);
  await client.hasEnded("updateExtensionStatusInOrganization", acme);
  const sent = (await getRequests()).filter(({ request }) => request.startsWith("PATCH"));
  expect(sent.map(({ body }) => body)).toEqual([{ status: "deleted" }, { status: "deleted" }]);
  client.takeAlerts();
});

test("fetches no custom fields before the user's membership is loaded", async () => {
  client.dispatch(organizationsActions.onSwitchOrganization(idOf("bolt"), true, false));
  await until(() => state().OrganizationsModel.organizationsPeople.has(idOf("bolt")) && isIdle());
  expect(await getRequests()).toEqual([
    { request: `GET customFields/user-in-organization/${idOf("bolt anna")}`, body: {} },
  ]);
  expect(client.alerts()).toEqual([]);
});
