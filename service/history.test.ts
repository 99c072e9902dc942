/*
 * Makes a series of changes to one new card over the service's API, then reads the card's message
 * board. It passes the result through the app's own activity models, so it checks that the app can
 * recognize the stored history, not just that entries exist. The order of the calls matters,
 * because the expected types follow it.
 */
import { randomUUID } from "node:crypto";
import {
  getActivityRecordFromRestResponse,
  type ActivityChangedProp,
} from "@/models/live/activities/Activity";
import { getActivityType } from "@/models/live/activities/activityType";
import { signIn } from "../test/otherUser";
import { serviceForTestFile } from "../test/service";
import { idOf } from "./scenarios";

const service = serviceForTestFile();

interface Board {
  readonly activities: readonly { readonly id: string }[];
  readonly changedProps: readonly ActivityChangedProp[];
}

test("a card's chat contains the history of changes to the card", async () => {
  const anna = await signIn(service.address, "anna");
  const card = randomUUID();
  const place = `tasks/${card}/people/${idOf("mia")}`;
  await anna.call(`PUT tasks/${card}`, { taskListId: idOf("Website Ideas"), name: "Map" });
  // The name stays "Map" here, so the expected types contain none for a new name.
  await anna.call(`PATCH tasks/${card}`, { name: "Map", status: "complete", progress: 100 });
  await anna.call(`PATCH tasks/${card}`, { taskListId: idOf("Mobile app Next"), order: 0 });
  await anna.call(`PATCH customFields/task/${card}`, { "agile.estimatedEffort": 3 });
  await anna.call(`PUT ${place}`, { role: "assignee" });
  await anna.call(`DELETE ${place}`);

  const response = await anna.call(`GET _internal/tasks/${card}/messageBoard`);
  const { activities, changedProps } = response.response as Board;
  // Props arrive in a separate list, so match them to their activity by `activityId` before asking
  // for its type.
  const types = activities.flatMap((entry) =>
    getActivityType(
      getActivityRecordFromRestResponse(entry),
      changedProps.filter(({ activityId }) => activityId === entry.id),
    ),
  );
  expect(types.filter(Boolean)).toEqual([
    "TASK_CREATED",
    "TASK_STATUS_CHANGED",
    "TASK_PROGRESS_ESTIMATE_CHANGED",
    "TASK_LABEL_CHANGED",
    "TASK_PROJECT_CHANGED",
    "CARD_ESTIMATES_CHANGED",
    "TASK_ASSIGNEE_ADDED",
    "TASK_ASSIGNEE_REMOVED",
  ]);
});
