import { useEffect, useEffectEvent } from "react";
import { useProgressiveList } from "../../../common/hooks/useProgressiveList";
import { useDataPersister, useDataProvider } from "./browseSpacesModalDataHooks";

/** Fetches the spaces to join as the modal opens, unless they are known. */
export function useComponent() {
  const {
    availableVisibleSpaces,
    availableInvisibleSpaces,
    currentOrganizationId,
    isFetchAvailableSpacesRequestRepeatable,
  } = useDataProvider();
  const { onFetchAvailableSpaces } = useDataPersister();

  const onOpen = useEffectEvent(() => {
    if (isFetchAvailableSpacesRequestRepeatable) onFetchAvailableSpaces();
  });
  useEffect(() => onOpen(), []);

  return {
    availableInvisibleSpaces: useProgressiveList(availableInvisibleSpaces, currentOrganizationId, 5)
      .slicedItemIds,
    availableVisibleSpaces: useProgressiveList(availableVisibleSpaces, currentOrganizationId, 5)
      .slicedItemIds,
  };
}
