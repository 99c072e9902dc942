import { useLayoutEffect, useRef, useState } from "react";
import type { NavigationAction, NavigationState } from "@/client/NavigationService";
import { NavigationService } from "@/client/serviceContainer";
import { blurFieldBeforeNavigation } from "@/platform/keyboard";
import {
  NavigationContainer,
  type NavigationContainerRef,
  type ParamListBase,
} from "@/platform/navigators";
import type { InitialNavigationState } from "./FlowRouter";
import { FlowSwitch } from "./FlowSwitch";

/** A navigation action, and the state after it. */
export interface NavigationChange {
  readonly action: NavigationAction;
  readonly state: NavigationState;
}

export interface AppNavigatorProps {
  readonly initialState: InitialNavigationState;
  /** Called once for simultaneous actions. `changes` is empty if only a navigator was mounted. */
  readonly onNavigationStateChange: (
    state: NavigationState,
    changes: readonly NavigationChange[],
  ) => void;
}

/** Renders all screens of the app, and connects them to `NavigationService`. */
export function AppNavigator({ initialState, onNavigationStateChange }: AppNavigatorProps) {
  const container = useRef<NavigationContainerRef<ParamListBase>>(null);
  const [changeLog] = useState(() => new NavigationChangeLog());

  useLayoutEffect(() => {
    const navigator = container.current;
    if (!navigator) return;
    NavigationService.setTopLevelNavigator(navigator);
    return navigator.addListener("__unsafe_action__", ({ data: { action, noop } }) => {
      if (noop) return;
      blurFieldBeforeNavigation();
      changeLog.add(action, navigator.getState());
    });
  }, [changeLog]);

  return (
    <NavigationContainer
      ref={container}
      initialState={initialState}
      // In a browser, navigation changes neither the title nor the URL of the page.
      documentTitle={{ enabled: false }}
      linking={{ enabled: false, prefixes: [] }}
      onStateChange={() => {
        const state = container.current?.getState();
        if (state) onNavigationStateChange(state, changeLog.take(state));
      }}
    >
      <FlowSwitch />
    </NavigationContainer>
  );
}

/**
 * Finds the state after each action. React Navigation reports an action before it applies it. So
 * the result of an action is only known when the next action is reported.
 */
class NavigationChangeLog {
  private action: NavigationAction | undefined;
  private changes: readonly NavigationChange[] = [];

  add(action: NavigationAction, stateBefore: NavigationState) {
    this.finish(stateBefore);
    this.action = action;
  }

  take(state: NavigationState): readonly NavigationChange[] {
    this.finish(state);
    const { changes } = this;
    this.changes = [];
    return changes;
  }

  private finish(state: NavigationState) {
    if (this.action) this.changes = [...this.changes, { action: this.action, state }];
    this.action = undefined;
  }
}
