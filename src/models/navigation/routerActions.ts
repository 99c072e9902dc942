import { defineActions } from "@/store/actions";

export interface VisitedRoute {
  readonly id: string;
}

/** The web client sends these; nothing on the phone does. */
export const routerActions = defineActions("RouterModel", {
  onPushRouteToHistoryStack: (organizationId: string, route: VisitedRoute) => ({
    organizationId,
    route,
  }),
  onSetActiveRouteId: (id: string | null) => ({ id }),
});
