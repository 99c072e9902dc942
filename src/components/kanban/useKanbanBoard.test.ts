import { projectViewRequestSelectors } from "@/models/loading/selectors";
import { requestActions } from "@/store/requests/actions";
import { clientForTestFile } from "../../../test/client";
import { idOf } from "../../../test/service";
import { until } from "../../../test/until";

type OpenScreensModule = typeof import("../../../test/openScreens");

const client = clientForTestFile();
const space = { organizationId: idOf("acme"), projectId: idOf("Website") };
const countFetches = () =>
  projectViewRequestSelectors.selectProjectViewRequestCount(client.state(), space);

/** Milliseconds to add to the mocked clock, to skip the minimum time between two board fetches. */
let clockOffsetMs = 0;
beforeAll(() => {
  const { now } = Date;
  jest.spyOn(Date, "now").mockImplementation(() => now() + clockOffsetMs);
});
// Waits until the views have received the latest state from the store.
const waitForViews = () => new Promise((done) => setTimeout(done, 200));

test("fetches an open board again each time it becomes outdated, even twice in a row", async () => {
  await client.signIn("anna");
  const { openScreens } = require("../../../test/openScreens") as OpenScreensModule;
  const close = openScreens(client.RootStore, space);
  await until(() => countFetches() === 1 && client.isIdle());
  await waitForViews();
  clockOffsetMs += 5000;
  client.dispatch(requestActions.onSetDirtyRequests());
  await until(() => countFetches() === 2);
  clockOffsetMs += 5000;
  client.dispatch(requestActions.onSetDirtyRequests());
  expect(await until(() => countFetches() === 3)).toBe(true);
  close();
});

test("waits between two fetches of an open board that becomes outdated again and again", async () => {
  const { openScreens } = require("../../../test/openScreens") as OpenScreensModule;
  await until(client.isIdle);
  const close = openScreens(client.RootStore, space);
  const { selectProjectViewRequestTimestamp } = projectViewRequestSelectors;
  const time = selectProjectViewRequestTimestamp(client.state(), space) + 3000;
  clockOffsetMs += time - Date.now();
  const fetches = countFetches();
  while (countFetches() < fetches + 1) {
    client.dispatch(requestActions.onSetDirtyRequests());
    await waitForViews();
  }
  expect(Date.now() - time).toBeGreaterThan(1000);
  close();
});
