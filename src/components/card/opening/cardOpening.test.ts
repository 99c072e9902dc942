import { tasksActions } from "@/models/cards/tasks/actions";
import { viewDataActions } from "@/models/loading/actions";
import { parseProjectViewData } from "@/models/loading/parseViewData";
import { notificationsActions } from "@/models/notifications/actions";
import { Notification } from "@/models/notifications/Notification";
import { projectWithPeopleRequestType } from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { requestActions } from "@/store/requests/actions";
import type { RequestStatus } from "@/store/requests/requestEnums";
import { stateAfter } from "../../../../test/state";
import { selectCardDetailsOpening, selectCardOpening, selectUnknownListId } from "./cardOpening";

const card = viewDataActions.onFetchProjectViewDataSuccess(
  "garden",
  parseProjectViewData({
    lists: [{ id: "list", projectId: "garden" }],
    tasks: [{ id: "card", taskListId: "list", projectId: "garden" }],
    taskPeople: {},
    checklistsItemsBasicData: [],
  }),
);
const space = projectsActions.onCreateProjectData({ id: "garden" });
const secretSpace = projectsActions.onCreateProjectData({ id: "garden", isPrivate: true });

const refusal = { error: { params: { statusCode: 404 } } };
const details = (...steps: readonly (RequestStatus | typeof refusal)[]) =>
  steps.map((step) =>
    typeof step === "string"
      ? requestActions.onSetRequestStatus("getTaskDetails", "card", step)
      : requestActions.onSetRequestStatus("getTaskDetails", "card", "FAILURE", step),
  );
const spaceFetch = (status: RequestStatus, reason = {}) =>
  requestActions.onSetRequestStatus(projectWithPeopleRequestType, "garden", status, reason);

test.each([
  { name: "only its board has been loaded", actions: [space, card], card: "loading" },
  {
    name: "the first fetch of its details fails",
    actions: [space, card, ...details("LOADING", "FAILURE")],
    card: "open",
    description: "failed",
  },
  {
    name: "its details are fetched again after a failure",
    actions: [space, card, ...details("LOADING", "FAILURE", "LOADING")],
    card: "open",
    description: "loading",
  },
  {
    name: "its details are loaded, but a later fetch fails",
    actions: [
      space,
      card,
      ...details("LOADING", "SUCCESS"),
      tasksActions.onChangeDescription("card", ""),
      ...details("LOADING", "FAILURE"),
    ],
    card: "open",
  },
  {
    name: "the user has just created it",
    actions: [
      space,
      card,
      requestActions.onSetRequestStatus("createTask", "card", "SUCCESS"),
      ...details("LOADING"),
    ],
    card: "open",
  },
  {
    name: "the service refuses to return it",
    actions: [space, card, ...details("LOADING", refusal)],
    card: "forbidden",
  },
  {
    name: "the service refused to create it",
    actions: [
      space,
      requestActions.onSetRequestStatus("createTask", "card", "FAILURE", refusal),
      ...details("LOADING", refusal),
    ],
    card: "failed",
  },
  {
    name: "it is not in the store and a fetch fails",
    actions: details("LOADING", "FAILURE"),
    card: "failed",
  },
  {
    name: "it is in a private space of other users",
    actions: [secretSpace, card, ...details("LOADING", "SUCCESS")],
    card: "forbidden",
  },
  {
    name: "its space is still being fetched",
    actions: [card, ...details("LOADING", "SUCCESS"), spaceFetch("LOADING")],
    card: "loading",
  },
  {
    name: "the service refuses to return its space",
    actions: [card, ...details("LOADING", "SUCCESS"), spaceFetch("FAILURE", refusal)],
    card: "forbidden",
  },
  {
    name: "the fetch of its space fails",
    actions: [card, ...details("LOADING", "SUCCESS"), spaceFetch("FAILURE")],
    card: "failed",
  },
])("shows a card as '$card' when $name", ({ actions, card: opening, description = opening }) => {
  const state = stateAfter(...actions);
  expect(selectCardOpening(state, "card")).toBe(opening);
  expect(selectCardDetailsOpening(state, "card")).toBe(description);
});

test("finds the missing list of a card when only a notification has named that list", () => {
  const place = { taskId: "card", taskListId: "next", projectId: "garden" };
  const notification = Notification.from({ id: "moved" });
  const state = stateAfter(notificationsActions.onUpdateNotificationData(notification, place));
  expect(selectUnknownListId(state, "card")).toBe("next");
});
