import { EntityType } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { jobStatusActions } from "./actions";

const createJobUpdateAction = ({ body }: EntityActivity) =>
  jobStatusActions.onUpdateJobStatusData(body);

export const jobStatusFeedHandlers = {
  [EntityType.JOB_STATUS]: { INSERT: createJobUpdateAction, UPDATE: createJobUpdateAction },
} satisfies FeedHandlers;
