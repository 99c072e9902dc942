import { projectViewRequestSelectors } from "@/models/loading/selectors";
import { requestActions } from "@/store/requests/actions";
import { clientForFile } from "../../../test/client";
import { idOf } from "../../../test/service";
import { until } from "../../../test/until";

type Screens = typeof import("../../../test/openScreens");

const client = clientForFile();
const space = { organizationId: idOf("acme"), projectId: idOf("Website") };
const countFetches = () =>
  projectViewRequestSelectors.selectProjectViewRequestCount(client.state(), space);

test("an open board is fetched again also if it goes stale twice before the views hear of it", async () => {
  await client.signIn("anna");
  const { openScreens } = require("../../../test/openScreens") as Screens;
  const close = openScreens(client.RootStore, space);
  await until(() => countFetches() === 1 && client.isIdle());
  await new Promise((done) => setTimeout(done, 200)); // now the views know of that
  client.dispatch(requestActions.onSetDirtyRequests());
  await until(() => countFetches() === 2);
  client.dispatch(requestActions.onSetDirtyRequests());
  expect(await until(() => countFetches() === 3)).toBe(true);
  close();
});
