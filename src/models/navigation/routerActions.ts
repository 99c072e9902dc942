/*
 * Defines the actions that add a route to a workspace's history and choose which visited route is
 * open.
 */
import { defineActions } from "@/store/actions";

export interface VisitedRoute {
  readonly id: string;
}

/** Only the web client dispatches these actions. */
export const routerActions = defineActions("RouterModel", {
  onPushRouteToHistoryStack: (organizationId: string, route: VisitedRoute) => ({
    organizationId,
    route,
  }),
  onSetActiveRouteId: (id: string | null) => ({ id }),
});
