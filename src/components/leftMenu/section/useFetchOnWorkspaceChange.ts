import { useEffect, useEffectEvent } from "react";
import { whenIdle } from "@/components/common/hooks/whenIdle";

/** Fetches when a list opens in a workspace, and again in each that the person switches to. */
export function useFetchOnWorkspaceChange(
  organizationId: string | null | undefined,
  fetch: () => void,
): void {
  const fetchLatest = useEffectEvent(fetch);
  useEffect(() => {
    if (organizationId) return whenIdle(() => fetchLatest());
  }, [organizationId]);
}
