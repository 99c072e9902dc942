import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import {
  generateExtensionCustomFieldId,
  type CustomFields,
} from "@/models/workspaces/extensions/customFieldIds";
import {
  ExtensionNamespace,
  FieldType,
  TargetType,
} from "@/models/workspaces/extensions/extensionEnums";
import { extensionsSelectors } from "@/models/workspaces/extensions/selectors";
import type { Ids } from "@/store/lists";
import { number } from "@/store/records";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import { boardSelectors } from "./boardSelectors";

interface CountProps {
  readonly countArchived?: boolean;
}

const selectAgileExtensionId = (state: RootState) =>
  extensionsSelectors.selectExtensionIdByNamespace(state, {
    extensionNamespace: ExtensionNamespace.AGILE,
  });

const sumEfforts = (taskIds: Ids, fields: CustomFields, extensionId: string | undefined): number =>
  extensionId === undefined
    ? 0
    : taskIds
        .map((taskId) =>
          generateExtensionCustomFieldId(
            extensionId,
            TargetType.TASK,
            taskId,
            FieldType.ESTIMATED_EFFORT,
          ),
        )
        .reduce((sum, fieldId) => sum + (number(fields.get(fieldId)) ?? 0), 0);

const selectCountedTaskIds = createKeyedSelector(
  ["listId", "countArchived"],
  [
    boardSelectors.selectTaskIdsInOrderByListId,
    tasksDomainSelectors.selectTasksData,
    (_state: RootState, { countArchived }: CountProps) => countArchived,
  ],
  (taskIds, tasks, countArchived) =>
    countArchived ? taskIds : taskIds.filter((id) => !tasks.get(id)?.isArchived),
);

/** Selectors for the total estimated effort of the cards in a list. */
export const effortSelectors = {
  selectListEstimatedEffort: createKeyedSelector(
    ["listId", "countArchived"],
    [selectCountedTaskIds, extensionsSelectors.selectCustomFieldsDomain, selectAgileExtensionId],
    sumEfforts,
  ),
  selectListFilteredEstimatedEffort: createKeyedSelector(
    ["listId", "filterId"],
    [
      boardSelectors.selectFilteredTaskIdsByListId,
      extensionsSelectors.selectCustomFieldsDomain,
      selectAgileExtensionId,
    ],
    sumEfforts,
  ),
};
