import { defineFlatActions } from "@/store/actions";
import { generateRequestId, type RequestObjectId } from "@/store/requests/requestId";
import type { RequestType } from "@/store/requests/requestType";

/** Identifies the next page to fetch: undefined for the first page, null if there are no more. */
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
