import { EntityStatus, EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { isObject } from "@/store/records";
import { filesActions } from "./actions";

export const filesFeedHandlers = {
  [EntityType.FILE_DATA]: {
    INSERT: ({ body }) => filesActions.onCreateFileData(body),
    // When a file is deleted, the service sends an update with the status "deleted".
    UPDATE: ({ body }) =>
      isObject(body) && body.status === EntityStatus.DELETED
        ? filesActions.onRemoveFileData(body)
        : filesActions.onCreateFileData(body),
  },
} satisfies FeedHandlers;
