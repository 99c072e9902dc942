import { useEffect, useEffectEvent } from "react";
import { useDataPersister, useDataProvider } from "./browseSpacesModalDataHooks";

/** Fetches the spaces that the user can join, unless they are already loaded. */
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
