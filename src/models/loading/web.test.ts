import { promiseOf } from "@/client/Callback";
import { notificationsActions } from "@/models/notifications/actions";
import { parseUnreadNotifications } from "@/models/notifications/parseUnreadNotifications";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { appActions } from "@/store/app/actions";
import { appSelectors } from "@/store/app/selectors";
import { successResult } from "@/store/results/createActionResult";
import { webClientForTestFile } from "../../../test/client";
import { idOf } from "../../../test/service";
import { until } from "../../../test/until";

const client = webClientForTestFile();
const { state, dispatch } = client;

beforeAll(async () => {
  const { localStorage } = client.container;
  await promiseOf(localStorage.setItem, `isWorkspacesPanelVisible::${idOf("anna")}`, "false");
  await client.signIn("anna");
});

test("after the sign-in, loads the data that only the web client uses", async () => {
  expect(client.actions).toEqual(
    expect.arrayContaining([
      "UsersStatusModel/onInit",
      "IntegrationsModel/onInit",
      "JobStatusModel/onInit",
    ]),
  );
  await until(() => !appSelectors.selectIsWorkspacesPanelVisible(state()));
});

test("asks the user to reload the page when there is a newer version", async () => {
  const publish = async (appVersionCode: string) => {
    client.actions.length = 0;
    const body = { appVersionCode, appPlatform: "web" };
    const news = { type: "entity", entityType: "appVersion", operation: "INSERT", body };
    await client.control("POST feed", { action: "send", message: news });
    await until(() => client.actions.includes("App/onReceiveNewAppVersion"));
    return client.takeAlerts().length;
  };
  expect(await publish("0.9.0")).toBe(0);
  expect(await publish("1.0.0")).toBe(0);
  expect(await publish("1.10.0")).toBe(1);
});

test("refetches unread notifications after the web client has started", async () => {
  const type = "onFetchUnreadNotificationsSuccess";
  dispatch(notificationsActions[type](successResult(type, parseUnreadNotifications([]))));
  const unread = () => notificationsSelectors.selectUnreadNotificationsChronology(state());
  expect(unread()).toBeUndefined();
  jest.spyOn(Math, "random").mockReturnValue(0); // removes the random delay
  dispatch(appActions.onInitBackgroundResources());
  await until(() => unread() !== undefined);
});
