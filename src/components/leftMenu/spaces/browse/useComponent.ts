import { useEffect, useEffectEvent } from "react";
import { useDataPersister, useDataProvider } from "./browseSpacesModalDataHooks";

/** Fetches the spaces to join as the modal opens, unless they are known. */
export function useComponent() {
  const {
    availableVisibleSpaces,
    availableInvisibleSpaces,
    isFetchAvailableSpacesRequestRepeatable,
  } = useDataProvider();
  const { onFetchAvailableSpaces } = useDataPersister();

  const onOpen = useEffectEvent(() => {
    if (isFetchAvailableSpacesRequestRepeatable) onFetchAvailableSpaces();
  });
  useEffect(() => onOpen(), []);

  return { availableInvisibleSpaces, availableVisibleSpaces };
}
