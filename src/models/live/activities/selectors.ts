/*
 * Reads histories from the state and narrows them to what chats show. Plain selectors fetch a
 * table or a single entry, and the keyed ones build on them: the ids of an object are filtered by
 * visibility, and the timestamps are then looked up for the remaining ids. The rules for types and
 * visibility come from the activity type module, so the list of entries and the type of an entry
 * agree on what is shown.
 */
import { OrderedMap } from "immutable";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createSelector } from "@/store/selectors";
import {
  getActivityType,
  isActivityVisible,
  visibleActivityTypes,
  type ActivityType,
} from "./activityType";
import type { ActivitiesState } from "./reducer";

interface ActivityProps {
  readonly activityId: string;
}
interface ObjectProps {
  readonly objectId: string;
}

const selectActivitiesDomain = (state: RootState): ActivitiesState => state.ActivitiesModel;
const selectActivitiesData = (state: RootState) => selectActivitiesDomain(state).activitiesData;
const selectObjectActivities = (state: RootState) => selectActivitiesDomain(state).objectActivities;
const selectActivitiesChangedPropsDomain = (state: RootState) =>
  selectActivitiesDomain(state).activitiesChangedProps;

/**
 * A missing activity gives null, whereas missing changed properties below give undefined, which
 * the type lookup accepts as an optional argument.
 */
const selectActivity = (state: RootState, { activityId }: ActivityProps) =>
  selectActivitiesData(state).get(activityId) ?? null;

const selectActivityChangedProps = (state: RootState, { activityId }: ActivityProps) =>
  selectActivitiesChangedPropsDomain(state).get(activityId);

/**
 * One shared array, so that an object without a history gets the same reference on each call. A
 * new array would look like a changed input wherever inputs are compared by reference.
 */
const noIds: Ids = [];
const selectObjectActivityIds = (state: RootState, { objectId }: ObjectProps) =>
  selectObjectActivities(state).get(objectId, noIds);

const selectFilteredObjectActivityIds = createKeyedSelector(
  ["objectId"],
  [selectObjectActivityIds, selectActivitiesData, selectActivitiesChangedPropsDomain],
  (ids, activities, changedProps): Ids =>
    ids.filter((id) => {
      // Ids without a stored activity are dropped. A "modify" entry stays hidden until its changed
      // properties are stored, because its type cannot be derived before that.
      const activity = activities.get(id);
      return activity && isActivityVisible(activity, changedProps.get(id));
    }),
);

/**
 * Turns both an unknown type and a known but hidden one, such as TASK_NAME_CHANGED, into null.
 */
const getTypeIfVisible = (type: ActivityType | null | undefined) =>
  type && visibleActivityTypes.includes(type) ? type : null;

export const activitiesSelectors = {
  selectActivitiesDomain,
  selectActivitiesData,
  selectObjectActivities,
  selectActivitiesChangedPropsDomain,
  selectActivity,
  selectActivityChangedProps,
  selectObjectActivityIds,
  /** Ids of the activities that the chat of an object shows. */
  selectFilteredObjectActivityIds,
  selectActivitiesTimestamp: createSelector([selectActivitiesData], (activities) =>
    activities.map(({ timestamp }) => timestamp),
  ),
  /** Timestamps of the activities that the chat of an object shows, by activity id. */
  selectFilteredObjectActivityTimestamps: createKeyedSelector(
    ["objectId"],
    [selectFilteredObjectActivityIds, selectActivitiesData],
    (ids, activities) =>
      OrderedMap(
        ids.flatMap((id) => {
          // An entry without a timestamp is left out, so this table can be smaller than the list
          // of ids. The ordered map keeps the order of the ids.
          const timestamp = activities.get(id)?.timestamp;
          return timestamp ? [[id, timestamp]] : [];
        }),
      ),
  ),
  /** Type of an activity, or one type per changed property. Null means that chats don't show it. */
  selectFilteredActivityTypes: createKeyedSelector(
    ["activityId"],
    [selectActivity, selectActivityChangedProps],
    (activity, changedProps) => {
      const type = activity && getActivityType(activity, changedProps);
      // The typeof of null is also "object", hence the second check. Hidden types in a list become
      // null instead of being removed, so that each place still matches its changed property:
      // status and name give TASK_STATUS_CHANGED and null.
      return typeof type === "object" && type ? type.map(getTypeIfVisible) : getTypeIfVisible(type);
    },
  ),
};
