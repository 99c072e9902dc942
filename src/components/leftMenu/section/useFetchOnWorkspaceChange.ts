import { useEffect, useEffectEvent } from "react";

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

/** Lets what moves on the screen come to rest first. Gives a function that calls the step off. */
function whenIdle(step: () => void): () => void {
  if (!("requestIdleCallback" in globalThis)) {
    const timer = setTimeout(step); // in Safari
    return () => clearTimeout(timer);
  }
  const request = requestIdleCallback(step, { timeout: 1000 });
  return () => cancelIdleCallback(request);
}
