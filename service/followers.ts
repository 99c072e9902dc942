import type { Data } from "./Data";

export const getSpaceFollowerIds = (data: Data, projectId: string) =>
  data.filter("projectFollower", { projectId }).map(({ userId }) => userId);

/** Returns the ids of the users who follow a list or its whole space. */
export const listFollowers = (data: Data, projectId: string, taskListId: string) => [
  ...getSpaceFollowerIds(data, projectId),
  ...data.filter("taskListFollower", { taskListId }).map(({ userId }) => userId),
];

/** Returns the ids of the users who follow a card or are assigned to it. */
export const getCardFollowerIds = (data: Data, taskId: string) =>
  (["taskFollower", "taskPerson"] as const).flatMap((kind) =>
    data.filter(kind, { taskId }).map(({ userId }) => userId),
  );
