import type { ComponentType, ReactNode } from "react";
import { Routes } from "@/client/routes";
import { createNavigatorFactory, useNavigationBuilder } from "@/platform/navigators";
import { FlowRouter } from "./FlowRouter";
import { AuthFlow, MainFlowDrawer } from "./flows";

/** Only the open flow is mounted. */
function FlowNavigator({ children }: { children: ReactNode }) {
  const { state, descriptors, render } = useNavigationBuilder(FlowRouter, { children });
  const open = state.routes[state.index];
  return render(open && descriptors[open.key]?.render());
}

const Flow: { readonly Screen: ComponentType<{ name: string; component: ComponentType }> } =
  createNavigatorFactory(FlowNavigator)();

/** Holds every screen of the app. */
export const FlowSwitch = () => (
  <FlowNavigator>
    <Flow.Screen name={Routes.AUTH_FLOW} component={AuthFlow} />
    <Flow.Screen name={Routes.MAIN_FLOW_DRAWER} component={MainFlowDrawer} />
  </FlowNavigator>
);
