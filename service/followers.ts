import type { Data } from "./Data";

export const spaceFollowers = (data: Data, projectId: string) =>
  data.filter("projectFollower", { projectId }).map(({ userId }) => userId);

/** Those who follow a list, or all of its space. */
export const listFollowers = (data: Data, projectId: string, taskListId: string) => [
  ...spaceFollowers(data, projectId),
  ...data.filter("taskListFollower", { taskListId }).map(({ userId }) => userId),
];

/** Those who follow a card, and those who have to do it. */
export const cardFollowers = (data: Data, taskId: string) =>
  (["taskFollower", "taskPerson"] as const).flatMap((kind) =>
    data.filter(kind, { taskId }).map(({ userId }) => userId),
  );
