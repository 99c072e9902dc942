import { EntityStatus, EntityType } from "@/client/entityEnums";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { isObject } from "@/store/records";
import { filesActions } from "./actions";

export const filesFeed = {
  [EntityType.FILE_DATA]: {
    INSERT: ({ body }) => filesActions.onCreateFileData(body),
    // When a file is deleted, the service sends an update with the status "deleted".
    UPDATE: ({ body }) =>
      isObject(body) && body.status === EntityStatus.DELETED
        ? filesActions.onRemoveFileData(body)
        : filesActions.onCreateFileData(body),
  },
} satisfies FeedRows;
