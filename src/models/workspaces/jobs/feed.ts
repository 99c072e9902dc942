import { EntityType } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { jobStatusActions } from "./actions";

const tell = ({ body }: EntityActivity) => jobStatusActions.onUpdateJobStatusData(body);

export const jobStatusFeed = {
  [EntityType.JOB_STATUS]: { INSERT: tell, UPDATE: tell },
} satisfies FeedRows;
