import { notificationsActions } from "@/models/notifications/actions";
import { NotificationCenterType } from "@/models/notifications/notificationEnums";
import { idOf } from "../../../../service/scenarios";
import { webClientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { jobStatusActions } from "./actions";
import { jobStatusSelectors } from "./webSelectors";

const client = webClientForTestFile();
const { state, dispatch } = client;
const getJobs = () => [...jobStatusSelectors.selectJobStatusDataDomain(state()).values()];

beforeAll(() => client.signIn("anna"));

test("shows one alert each time a job is completed", async () => {
  client.takeAlerts();
  dispatch(
    notificationsActions.onArchiveUserInOrganizationNotifications(NotificationCenterType.ALL),
  );
  await until(() => getJobs().length === 1);
  const done = "Successfully archived your notifications.";
  expect(client.takeAlerts()).toContain(done);

  const [job] = getJobs();
  dispatch(jobStatusActions.onUpdateJobStatusData({ ...job, isFailed: true }));
  expect(client.takeAlerts()).toEqual([]);
  dispatch(jobStatusActions.onUpdateJobStatusData({ ...job, jobsSpawned: 0, jobsDone: 0 }));
  dispatch(jobStatusActions.onUpdateJobStatusData(job));
  expect(client.takeAlerts()).toEqual([done]);
});

test("fetches the jobs of the workspace when the web client starts", async () => {
  const { call } = await client.signInElsewhere("anna");
  const { response } = await call(`GET users/self/${idOf("acme")}/jobStatuses`);
  dispatch(jobStatusActions.onInit());
  await until(() => client.actions.includes("JobStatusModel/onFetchJobStatusesSuccess"));
  expect(getJobs()).toEqual((response as object[]).map((job) => expect.objectContaining(job)));
});

test("shows only one alert for a job that fails while the jobs are being fetched", async () => {
  const job = { id: "import", namespace: "archive_notifications", jobsSpawned: 2, jobsDone: 1 };
  const path = `users/self/${idOf("acme")}/jobStatuses`;
  await client.control("POST faults", { path, responseDelayMs: 500, times: 1 });
  client.actions.length = 0;
  dispatch(jobStatusActions.onInit());
  for (const update of [{ updatedAt: 1 }, { updatedAt: 2, isFailed: true }]) {
    const body = { ...job, ...update };
    const message = { type: "entity", entityType: "jobStatus", operation: "UPDATE", body };
    await client.control("POST feed", { action: "send", message });
  }
  const failure = "Something went wrong and we couldn't archive your notifications.";
  await until(() => client.takeAlerts().includes(failure));
  await until(() => client.actions.includes("JobStatusModel/onFetchJobStatusesSuccess"));
  await until(client.isIdle);
  // An outdated response, and the same failure again, must not cause a second alert.
  dispatch(jobStatusActions.onFetchJobStatusesSuccess([{ ...job, updatedAt: 1 }]));
  dispatch(jobStatusActions.onUpdateJobStatusData({ ...job, updatedAt: 2, isFailed: true }));
  expect(client.alerts()).toEqual([]);
});
