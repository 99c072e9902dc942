import { generateRequestId } from "@/store/requests/requestId";
import {
  requestSelectors,
  type ContainerProps,
  type RequestProps,
} from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import type { Cursor } from "./actions";

const getPageId = ({ requestType, objectId }: RequestProps) =>
  generateRequestId(requestType, objectId);

const selectPageDomain = (state: RootState) => state.PaginationModel.page;
const selectPageTimestampDomain = (state: RootState) => state.PaginationModel.pageTimestamp;

const selectPageLastNext = (state: RootState, props: RequestProps): Cursor =>
  selectPageDomain(state).get(getPageId(props));

const selectPageTimestamp = (state: RootState, props: RequestProps) =>
  selectPageTimestampDomain(state).get(getPageId(props));

/**
 * Returns the next page's cursor. If the user has lost access to the space since the last page,
 * returns undefined, so that fetching starts again with the first page.
 */
const selectEntityContainedRequestPageLastNext = (
  state: RootState,
  props: RequestProps & ContainerProps,
): Cursor => {
  const lostAt = requestSelectors.selectContainerAccessLossTimestamp(state, props);
  const storedAt = selectPageTimestamp(state, props);
  return lostAt && storedAt && lostAt > storedAt ? undefined : selectPageLastNext(state, props);
};

export const paginationSelectors = {
  selectPageDomain,
  selectPageTimestampDomain,
  selectPageLastNext,
  selectPageTimestamp,
  selectHasMoreToLoad: (state: RootState, props: RequestProps) =>
    selectPageLastNext(state, props) !== null,
  selectEntityContainedRequestPageLastNext,
  selectEntityContainedRequestHasMoreToLoad: (
    state: RootState,
    props: RequestProps & ContainerProps,
  ) => selectEntityContainedRequestPageLastNext(state, props) !== null,
};
