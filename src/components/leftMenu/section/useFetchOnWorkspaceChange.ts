import { useEffect, useEffectEvent } from "react";
import { whenIdle } from "@/components/common/hooks/whenIdle";

/** Calls `fetch` for the first workspace, and again after each switch to another workspace. */
export function useFetchOnWorkspaceChange(
  organizationId: string | null | undefined,
  fetch: () => void,
): void {
  const fetchLatest = useEffectEvent(fetch);
  useEffect(() => {
    if (organizationId) return whenIdle(() => fetchLatest());
  }, [organizationId]);
}
