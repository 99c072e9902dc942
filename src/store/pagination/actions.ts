import { defineFlatActions } from "@/store/actions";
import { generateRequestId, type RequestObjectId } from "@/store/requests/requestId";
import type { RequestType } from "@/store/requests/requestType";

/** Where the next page begins: null after the last one, and undefined before the first. */
export type Cursor = string | number | null | undefined;

export const paginationActions = defineFlatActions("PaginationModel", {
  onSetPageLastNext: (
    requestType: RequestType,
    objectId: RequestObjectId,
    lastPageNext: Cursor,
  ) => ({
    pageId: generateRequestId(requestType, objectId),
    lastPageNext,
  }),
  onClearState: () => undefined,
});
