import { useLayoutEffect, useRef, useState } from "react";
import type { NavigationAction, NavigationState } from "@/client/NavigationService";
import { NavigationService } from "@/client/serviceContainer";
import { leaveCoveredField } from "@/platform/keyboard";
import {
  NavigationContainer,
  type NavigationContainerRef,
  type ParamListBase,
} from "@/platform/navigators";
import type { StartState } from "./FlowRouter";
import { FlowSwitch } from "./FlowSwitch";

/** An action with the state that it has led to. */
export interface NavigationChange {
  readonly action: NavigationAction;
  readonly state: NavigationState;
}

export interface AppNavigatorProps {
  readonly initialState: StartState;
  /**
   * Told of the new state once, however many actions one turn has brought. There is no action where
   * navigators have only opened.
   */
  readonly onNavigationStateChange: (
    state: NavigationState,
    changes: readonly NavigationChange[],
  ) => void;
}

/** The navigation container, with every screen of the app in it. */
export function AppNavigator({ initialState, onNavigationStateChange }: AppNavigatorProps) {
  const container = useRef<NavigationContainerRef<ParamListBase>>(null);
  const [log] = useState(() => new ChangeLog());

  useLayoutEffect(() => {
    const navigator = container.current;
    if (!navigator) return;
    NavigationService.setTopLevelNavigator(navigator);
    return navigator.addListener("__unsafe_action__", ({ data: { action, noop } }) => {
      if (noop) return;
      leaveCoveredField();
      log.add(action, navigator.getState());
    });
  }, [log]);

  return (
    <NavigationContainer
      ref={container}
      initialState={initialState}
      // A browser shows the app as a phone does: its screens have neither titles nor addresses.
      documentTitle={{ enabled: false }}
      linking={{ enabled: false, prefixes: [] }}
      onStateChange={() => {
        const state = container.current?.getState();
        if (state) onNavigationStateChange(state, log.take(state));
      }}
    >
      <FlowSwitch />
    </NavigationContainer>
  );
}

/**
 * Finds the state after each action. The container tells of an action before that takes effect, so the
 * state that stands by then is the one to which the action before it has led.
 */
class ChangeLog {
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
