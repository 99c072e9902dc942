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
  { name: "a card of a board, before anything is asked", actions: [space, card], card: "loading" },
  {
    name: "one without a network",
    actions: [space, card, ...details("LOADING", "FAILURE")],
    card: "open",
    description: "failed",
  },
  {
    name: "one that is asked for again",
    actions: [space, card, ...details("LOADING", "FAILURE", "LOADING")],
    card: "open",
    description: "loading",
  },
  {
    name: "one that was there before the network went",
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
    name: "one that was just made here",
    actions: [
      space,
      card,
      requestActions.onSetRequestStatus("createTask", "card", "SUCCESS"),
      ...details("LOADING"),
    ],
    card: "open",
  },
  {
    name: "one that is gone",
    actions: [space, card, ...details("LOADING", refusal)],
    card: "forbidden",
  },
  {
    name: "one that the service refused to make",
    actions: [
      space,
      requestActions.onSetRequestStatus("createTask", "card", "FAILURE", refusal),
      ...details("LOADING", refusal),
    ],
    card: "failed",
  },
  {
    name: "an unknown card without a network",
    actions: details("LOADING", "FAILURE"),
    card: "failed",
  },
  {
    name: "a card in a space that others keep to themselves",
    actions: [secretSpace, card, ...details("LOADING", "SUCCESS")],
    card: "forbidden",
  },
  {
    name: "a card in an unknown space",
    actions: [card, ...details("LOADING", "SUCCESS"), spaceFetch("LOADING")],
    card: "loading",
  },
  {
    name: "a card whose space is refused",
    actions: [card, ...details("LOADING", "SUCCESS"), spaceFetch("FAILURE", refusal)],
    card: "forbidden",
  },
  {
    name: "a card whose space did not come",
    actions: [card, ...details("LOADING", "SUCCESS"), spaceFetch("FAILURE")],
    card: "failed",
  },
])("$name is $card", ({ actions, card: opening, description = opening }) => {
  const state = stateAfter(...actions);
  expect(selectCardOpening(state, "card")).toBe(opening);
  expect(selectCardDetailsOpening(state, "card")).toBe(description);
});

test("a list is unknown although a notification says where it lies", () => {
  const place = { taskId: "card", taskListId: "next", projectId: "garden" };
  const notification = Notification.from({ id: "moved" });
  const state = stateAfter(notificationsActions.onUpdateNotificationData(notification, place));
  expect(selectUnknownListId(state, "card")).toBe("next");
});
