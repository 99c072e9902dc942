import type { Store } from "redux";
import { promiseOf } from "@/client/Callback";
import { createLocalServiceConfig } from "@/client/Config";
import { entityActions } from "@/models/live/feed/actions";
import type { AnyAction } from "@/store/actions";
import { popUpAlertsActions } from "@/store/alerts/actions";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import type { RequestObjectId } from "@/store/requests/requestId";
import type { RequestTypeName } from "@/store/requests/requestType";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import type { WebState } from "@/store/webState";
import type { RecordedRequest } from "../service/Api";
import { PASSWORD } from "../service/scenarios";
import { startService } from "../service/startService";
import { createControl, getRecordedRequests, type Control } from "./control";
import { signIn, type OtherUser } from "./otherUser";
import { until } from "./until";

type Container = typeof import("@/client/serviceContainer");
type Reducers = typeof import("@/rootReducer");
type AppStoreModule = typeof import("@/rootStore");
type WebReducers = typeof import("@/webReducer");
type WebWorkflow = typeof import("@/webWorkflow");
type StoreModule = typeof import("@/store/createStore");

/** A device that runs the client: the app's store and workflows, without its views. */
interface Device<State extends RootState> {
  readonly container: Container;
  readonly RootStore: Store<State, AnyAction>;
  readonly state: () => State;
  readonly dispatch: (action: AnyAction) => void;
  /** Whether no request is in progress. */
  readonly isIdle: () => boolean;
  /** Waits until a request has finished, successfully or not. */
  readonly hasEnded: (requestType: RequestTypeName, objectId?: RequestObjectId) => Promise<unknown>;
  /** Signs in a test user, and waits until the initial data is loaded. */
  readonly signIn: (name: string) => Promise<void>;
}

interface Client<State extends RootState> extends Device<State> {
  /** Types of all dispatched actions, including those in batches. Tests may empty the array. */
  readonly actions: string[];
  readonly control: Control;
  /** Stops the service and starts it again. The service keeps its data. */
  readonly restartService: () => Promise<void>;
  /** Returns the requests that reached the service since `control("DELETE requests")`. */
  readonly requests: () => Promise<readonly RecordedRequest[]>;
  /** Returns the texts of the visible alerts. */
  readonly alerts: () => readonly string[];
  /** Returns the texts of the visible alerts, and closes these alerts. */
  readonly takeAlerts: () => readonly string[];
  /** Signs in another user on another device. */
  readonly signInElsewhere: (name: string) => Promise<OtherUser>;
}

/**
 * Starts a local service and the whole client without its views, with the real store and workflows.
 * Call this at the top of a test file. The returned object is filled in before the first test.
 */
export const clientForTestFile = () =>
  createClientForFile<RootState>(() => (require("@/rootStore") as AppStoreModule).RootStore);

/** Like `clientForTestFile`, but starts the web client, which has additional domains and workflows. */
export const webClientForTestFile = () =>
  createClientForFile<WebState>(() => {
    const { createStore } = require("@/store/createStore") as StoreModule;
    const { domainReducers } = require("@/rootReducer") as Reducers;
    const { webReducers } = require("@/webReducer") as WebReducers;
    const { webWorkflow } = require("@/webWorkflow") as WebWorkflow;
    const store = createStore({ ...domainReducers, ...webReducers }, webWorkflow);
    return store as Store<WebState, AnyAction>;
  });

/**
 * Starts the client a second time, as if on another device. It uses the same service, so call
 * `clientForTestFile` first.
 */
export function secondDeviceForTestFile(): Device<RootState> {
  const device = createDevice();
  beforeAll(() =>
    // Load all modules again, because they contain the store and session of the first client.
    jest.isolateModules(() => {
      const container = require("@/client/serviceContainer") as Container;
      const { RootStore } = require("@/rootStore") as AppStoreModule;
      Object.assign(device, { container, RootStore });
    }),
  );
  return device;
}

function createClientForFile<State extends RootState>(createStore: () => Store<State, AnyAction>) {
  const client = createDevice<State>() as Client<State>;
  let service: Awaited<ReturnType<typeof startService>>;

  beforeAll(async () => {
    service = await startService(0);
    globalThis.__kx3_config = createLocalServiceConfig(service.address);
    // Import the clients only now, because they read their settings during the import.
    const container = require("@/client/serviceContainer") as Container;
    const { domainReducers } = require("@/rootReducer") as Reducers;
    const actions: string[] = [];
    const { App } = domainReducers;
    const recordingApp: typeof App = (state, action: AnyAction) => {
      if (!action.type.startsWith("@@")) actions.push(action.type);
      return App(state, action);
    };
    Object.assign(domainReducers, { App: recordingApp });
    const RootStore = createStore();
    const control = createControl(service.address);
    const requests = () => getRecordedRequests(control);
    const alerts = () =>
      [...RootStore.getState().PopUpAlertsModel.values()].map(({ text }) => text);
    const takeAlerts = () => {
      const texts = alerts();
      for (const id of RootStore.getState().PopUpAlertsModel.keys()) {
        RootStore.dispatch(popUpAlertsActions.onRemoveAlert(id));
      }
      return texts;
    };
    const signInElsewhere = (name: string) => signIn(service.address, name);
    Object.assign(client, {
      container,
      RootStore,
      actions,
      control,
      restartService: service.restart,
      requests,
      alerts,
      takeAlerts,
      signInElsewhere,
    });
  });

  afterAll(() => service.close());
  return client;
}

/** Creates a device whose `container` and `RootStore` the caller adds before the first test. */
function createDevice<State extends RootState>() {
  // A test file may destructure these functions at its top, before the store exists.
  const device = {
    state: () => device.RootStore.getState(),
    dispatch: (action) => void device.RootStore.dispatch(action),
    isIdle: () => !device.state().RequestModel.status.includes("LOADING"),
    hasEnded: (requestType, objectId) =>
      until(() =>
        requestSelectors.selectIsRequestFinished(device.state(), { requestType, objectId }),
      ),
    async signIn(name) {
      const { authenticateWithCookie } = device.container.VendaroClient.restApiClient;
      await promiseOf(authenticateWithCookie, `${name}@vendaro.test`, PASSWORD);
      device.dispatch(appActions.onInit());
      await until(
        () => !device.state().OrganizationsModel.organizationsPeople.isEmpty() && device.isIdle(),
      );
    },
  } as Device<State>;
  afterAll(() => {
    device.dispatch(entityActions.onCloseActivityFeed());
    // Sign out to end timers that are still running. They would keep Jest from exiting.
    device.dispatch(onSignOutSuccess());
  });
  return device;
}
