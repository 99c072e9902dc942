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
import {
  selectCardDetailsState,
  selectCardScreenState,
  selectMissingListId,
} from "./cardScreenState";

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
const privateSpace = projectsActions.onCreateProjectData({ id: "garden", isPrivate: true });

const refusedRequest = { error: { params: { statusCode: 404 } } };
const createDetailsStatusActions = (...steps: readonly (RequestStatus | typeof refusedRequest)[]) =>
  steps.map((step) =>
    typeof step === "string"
      ? requestActions.onSetRequestStatus("getTaskDetails", "card", step)
      : requestActions.onSetRequestStatus("getTaskDetails", "card", "FAILURE", step),
  );
const createSpaceStatusAction = (status: RequestStatus, reason = {}) =>
  requestActions.onSetRequestStatus(projectWithPeopleRequestType, "garden", status, reason);

test.each([
  { name: "only its board has been loaded", actions: [space, card], card: "loading" },
  {
    name: "the first fetch of its details fails",
    actions: [space, card, ...createDetailsStatusActions("LOADING", "FAILURE")],
    card: "open",
    description: "failed",
  },
  {
    name: "its details are fetched again after a failure",
    actions: [space, card, ...createDetailsStatusActions("LOADING", "FAILURE", "LOADING")],
    card: "open",
    description: "loading",
  },
  {
    name: "its details are loaded, but a later fetch fails",
    actions: [
      space,
      card,
      ...createDetailsStatusActions("LOADING", "SUCCESS"),
      tasksActions.onChangeDescription("card", ""),
      ...createDetailsStatusActions("LOADING", "FAILURE"),
    ],
    card: "open",
  },
  {
    name: "the user has just created it",
    actions: [
      space,
      card,
      requestActions.onSetRequestStatus("createTask", "card", "SUCCESS"),
      ...createDetailsStatusActions("LOADING"),
    ],
    card: "open",
  },
  {
    name: "the service refuses to return it",
    actions: [space, card, ...createDetailsStatusActions("LOADING", refusedRequest)],
    card: "forbidden",
  },
  {
    name: "the service refused to create it",
    actions: [
      space,
      requestActions.onSetRequestStatus("createTask", "card", "FAILURE", refusedRequest),
      ...createDetailsStatusActions("LOADING", refusedRequest),
    ],
    card: "failed",
  },
  {
    name: "it is not in the store and a fetch fails",
    actions: createDetailsStatusActions("LOADING", "FAILURE"),
    card: "failed",
  },
  {
    name: "it is in a private space of other users",
    actions: [privateSpace, card, ...createDetailsStatusActions("LOADING", "SUCCESS")],
    card: "forbidden",
  },
  {
    name: "its space is still being fetched",
    actions: [
      card,
      ...createDetailsStatusActions("LOADING", "SUCCESS"),
      createSpaceStatusAction("LOADING"),
    ],
    card: "loading",
  },
  {
    name: "the service refuses to return its space",
    actions: [
      card,
      ...createDetailsStatusActions("LOADING", "SUCCESS"),
      createSpaceStatusAction("FAILURE", refusedRequest),
    ],
    card: "forbidden",
  },
  {
    name: "the fetch of its space fails",
    actions: [
      card,
      ...createDetailsStatusActions("LOADING", "SUCCESS"),
      createSpaceStatusAction("FAILURE"),
    ],
    card: "failed",
  },
])("shows a card as '$card' when $name", ({ actions, card: opening, description = opening }) => {
  const state = stateAfter(...actions);
  expect(selectCardScreenState(state, "card")).toBe(opening);
  expect(selectCardDetailsState(state, "card")).toBe(description);
});

test("returns the list to fetch for a card that is known only from a notification", () => {
  const place = { taskId: "card", taskListId: "next", projectId: "garden" };
  const notification = Notification.from({ id: "moved" });
  const state = stateAfter(notificationsActions.onUpdateNotificationData(notification, place));
  expect(selectMissingListId(state, "card")).toBe("next");
});
