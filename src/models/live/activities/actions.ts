import { Map as Table } from "immutable";
import { defineActions } from "@/store/actions";
import { getMapOfRecords } from "@/store/lists";
import { parseEntities, isObject, listOf, tableOf, text } from "@/store/records";
import { groupIntoTable } from "@/store/tables";
import { ActivityChangedProp, getActivityRecordFromRestResponse } from "./Activity";

const parseChangedProps = (changedProps: unknown): readonly ActivityChangedProp[] =>
  (listOf(ActivityChangedProp.read)(changedProps) ?? []).map(ActivityChangedProp.make);

const { onBatchActivtiesData: onBatchActivitiesData, ...actions } = defineActions(
  "ActivitiesModel",
  {
    /** Stores history entries. `activityTargetIds` has the ids of changed objects, by entry id. */
    onBatchActivtiesData: (activities: unknown, activityTargetIds: unknown) => {
      const targetIds = tableOf(text)(activityTargetIds);
      const entries = parseEntities(activities).map((entry) =>
        getActivityRecordFromRestResponse({
          ...entry,
          targetId: targetIds?.get(entry.id) ?? entry.targetId,
        }),
      );
      return {
        activitiesData: getMapOfRecords(entries, (entry) => entry),
        objectActivities: groupIntoTable(
          entries.flatMap(({ containerId, id }) => (containerId ? [[containerId, id]] : [])),
        ),
      };
    },
    onBatchActivitiesChangedProps: (changedProps: unknown) => ({
      activitiesChangedProps: groupIntoTable(
        parseChangedProps(changedProps).map((prop) => [prop.activityId, prop]),
      ),
    }),
    /** Adds a new entry to the history of the changed object, and to that of its container. */
    onCreateActivityData: (activityId: string, body: unknown) => {
      const activity = getActivityRecordFromRestResponse(body);
      return {
        activityId,
        activity,
        objectActivities: Table(
          [activity.containerId, activity.objectId].flatMap((id) =>
            id && activityId ? [[id, [activityId]]] : [],
          ),
        ),
        activityChangedProps: parseChangedProps(isObject(body) && body.changedProps),
      };
    },
  },
);

/** Corrects the spelling of `onBatchActivtiesData`. The action type keeps the old spelling. */
export const activitiesActions = { onBatchActivitiesData, ...actions };
