import type { ComponentType, ReactNode } from "react";
import { Routes } from "@/client/routes";
import { createNavigatorFactory, useNavigationBuilder } from "@/platform/navigators";
import { AuthFlow } from "./AuthFlow";
import { FlowRouter } from "./FlowRouter";
import { MainFlowDrawer } from "./MainFlowDrawer";

/** Only the open flow is mounted. */
function FlowNavigator({ children }: { children: ReactNode }) {
  const { state, descriptors, render } = useNavigationBuilder(FlowRouter, { children });
  const open = state.routes[state.index];
  return render(open && descriptors[open.key]?.render());
}

interface FlowProps {
  readonly name: string;
  /** Loads the flow as it opens. */
  readonly getComponent: () => ComponentType;
}

const Flow: { readonly Screen: ComponentType<FlowProps> } = createNavigatorFactory(FlowNavigator)();

/** Holds every screen of the app. */
export const FlowSwitch = () => (
  <FlowNavigator>
    <Flow.Screen name={Routes.AUTH_FLOW} getComponent={() => AuthFlow} />
    <Flow.Screen name={Routes.MAIN_FLOW_DRAWER} getComponent={() => MainFlowDrawer} />
  </FlowNavigator>
);
