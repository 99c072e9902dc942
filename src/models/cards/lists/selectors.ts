import type { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import { listsDomainSelectors, type ListProps } from "./domainSelectors";

const idsInOrder = (orders: Table<string, number> | undefined): Ids =>
  orders ? [...orders.sort((a, b) => a - b).keys()] : [];

export const listsSelectors = {
  selectProjectIdByListId: (state: RootState, { listId }: ListProps): string | null =>
    listsDomainSelectors.selectProjectIdsByListIds(state).get(listId, null),
  /** Archived lists, too. */
  selectProjectListIdsInOrder: createKeyedSelector(
    ["projectId"],
    [
      (state: RootState, { projectId }: { readonly projectId: string }) =>
        listsDomainSelectors.selectListIdsOrderByProjectIds(state).get(projectId),
    ],
    idsInOrder,
  ),
};
