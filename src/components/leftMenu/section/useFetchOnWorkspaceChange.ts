import { useEffect, useEffectEvent } from "react";
import { runWhenIdle } from "@/components/common/hooks/runWhenIdle";

/** Calls `fetch` for the first workspace, and again after each switch to another workspace. */
export function useFetchOnWorkspaceChange(
  organizationId: string | null | undefined,
  fetch: () => void,
): void {
  const fetchLatest = useEffectEvent(fetch);
  useEffect(() => {
    if (organizationId) return runWhenIdle(() => fetchLatest());
  }, [organizationId]);
}
