import { Map as Table } from "immutable";
import { sortNewestFirst, getImageIdsNewestFirst } from "@/models/chat/files/sortNewestFirst";
import { filesSelectors } from "@/models/chat/files/selectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createValueEqualSelector } from "@/store/selectors";
import { groupIntoTable } from "@/store/tables";
import { tasksDomainSelectors, type TaskProps } from "./domainSelectors";

const noIds: Ids = [];
const noReactions: Table<string, string> = Table();

const selectTaskAttachmentsIds = createKeyedSelector(
  ["taskId"],
  [
    (state: RootState, { taskId }: TaskProps) =>
      tasksDomainSelectors.selectTaskAttachmentsDomain(state).get(taskId, noIds),
    filesSelectors.selectFilesData,
  ],
  (fileIds, files) => fileIds.filter((id) => files.has(id)),
);

const selectTaskReactions = (state: RootState, { taskId }: TaskProps) =>
  tasksDomainSelectors.selectTaskReactionsDomain(state).get(taskId, noReactions);

const selectGroupedTaskReactions = createKeyedSelector(
  ["taskId"],
  [selectTaskReactions],
  (reactions) => groupIntoTable([...reactions].map(([userId, emojiCode]) => [emojiCode, userId])),
);

const selectSortedLatestVisitedTasks = createValueEqualSelector(
  [tasksDomainSelectors.selectTasksLatestVisits],
  (visits): Ids => [...visits].sort(([, a], [, b]) => b - a).map(([taskId]) => taskId),
);

/** Selectors for files, reactions and opened cards. A file is left out until its data is loaded. */
export const taskContentSelectors = {
  selectTaskAttachmentsIds,
  selectSortedTaskAttachmentsIds: createKeyedSelector(
    ["taskId"],
    [selectTaskAttachmentsIds, filesSelectors.selectFilesData],
    sortNewestFirst,
  ),
  selectTaskAttachmentsImagesIds: createKeyedSelector(
    ["taskId"],
    [selectTaskAttachmentsIds, filesSelectors.selectFilesData],
    getImageIdsNewestFirst,
  ),
  /** Ids of the images that were sent in the chat of the card. */
  selectTaskFileIds: createKeyedSelector(
    ["taskId"],
    [
      (state: RootState, { taskId }: TaskProps) =>
        tasksDomainSelectors.selectTasksFileIds(state).get(taskId, noIds),
      filesSelectors.selectFilesData,
    ],
    getImageIdsNewestFirst,
  ),

  /** Emoji codes by user id. */
  selectTaskReactions,
  /** Ids of the users who reacted, by emoji code. */
  selectGroupedTaskReactions,
  selectTaskReactionsForColon: (
    state: RootState,
    { emojiColon, ...props }: TaskProps & { readonly emojiColon: string },
  ): Ids => selectGroupedTaskReactions(state, props).get(emojiColon, noIds),

  /** Ids of the cards that the user has opened, with the latest first. */
  selectSortedLatestVisitedTasks,
  selectSortedLatestVisitedTasksDescriptors: createValueEqualSelector(
    [selectSortedLatestVisitedTasks, tasksDomainSelectors.selectProjectIdsByTaskIdsDomain],
    (taskIds, projectIds) =>
      taskIds.map((taskId) => ({ taskId, projectId: projectIds.get(taskId) })),
  ),
};
