import type { ComponentType, ReactNode } from "react";
import { Routes } from "@/client/routes";
import { createNavigatorFactory, useNavigationBuilder } from "@/platform/navigators";
import { AuthFlow } from "./AuthFlow";
import { FlowRouter } from "./FlowRouter";
import { MainFlowDrawer } from "./MainFlowDrawer";

/** Mounts only the current flow, and not the other one. */
function FlowNavigator({ children }: { children: ReactNode }) {
  const { state, descriptors, render } = useNavigationBuilder(FlowRouter, { children });
  const currentRoute = state.routes[state.index];
  return render(currentRoute && descriptors[currentRoute.key]?.render());
}

interface FlowProps {
  readonly name: string;
  /** Returns the view of the flow. The view's file is only loaded when the flow opens. */
  readonly getComponent: () => ComponentType;
}

const Flow: { readonly Screen: ComponentType<FlowProps> } = createNavigatorFactory(FlowNavigator)();

/** Shows either the screens for signing in, or those for signed-in users. */
export const FlowSwitch = () => (
  <FlowNavigator>
    <Flow.Screen name={Routes.AUTH_FLOW} getComponent={() => AuthFlow} />
    <Flow.Screen name={Routes.MAIN_FLOW_DRAWER} getComponent={() => MainFlowDrawer} />
  </FlowNavigator>
);
