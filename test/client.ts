import type { Store } from "redux";
import { promiseOf } from "@/client/Callback";
import { configFor } from "@/client/Config";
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
import { controlOf, requestsOf, type Control } from "./control";
import { signIn, type Person } from "./person";
import { until } from "./until";

type Container = typeof import("@/client/serviceContainer");
type Reducers = typeof import("@/rootReducer");
type PhoneStore = typeof import("@/rootStore");
type WebReducers = typeof import("@/webReducer");
type WebWorkflow = typeof import("@/webWorkflow");
type StoreModule = typeof import("@/store/createStore");

interface Client<State extends RootState> {
  readonly container: Container;
  readonly RootStore: Store<State, AnyAction>;
  readonly state: () => State;
  readonly dispatch: (action: AnyAction) => void;
  /** Whether no request is under way. */
  readonly isIdle: () => boolean;
  /** Waits until a request has come to its end, good or bad. */
  readonly hasEnded: (requestType: RequestTypeName, objectId?: RequestObjectId) => Promise<unknown>;
  /** The types of all actions so far, members of batches one by one; empty it as you like. */
  readonly actions: string[];
  readonly control: Control;
  /** Ends the service and starts it again; it keeps its data. */
  readonly restartService: () => Promise<void>;
  /** What the service was asked since the last "DELETE requests", in this order. */
  readonly requests: () => Promise<readonly RecordedRequest[]>;
  /** The texts of the alerts that are up. */
  readonly alerts: () => readonly string[];
  /** The same, and closes them. */
  readonly takeAlerts: () => readonly string[];
  /** Signs a person in, and waits for all that the start fetches. */
  readonly signIn: (name: string) => Promise<void>;
  /** Somebody else, on another phone. */
  readonly signInElsewhere: (name: string) => Promise<Person>;
}

/**
 * For the top of a test file: starts a local service for it, and against that the whole client
 * without its views, with the real store, workflows and services. The tests find it filled in.
 */
export const clientForFile = () =>
  fillForFile<RootState>(() => (require("@/rootStore") as PhoneStore).RootStore);

/** The same for a web client, which has some domains and workflows more. */
export const webClientForFile = () =>
  fillForFile<WebState>(() => {
    const { createStore } = require("@/store/createStore") as StoreModule;
    const { domainReducers } = require("@/rootReducer") as Reducers;
    const { webReducers } = require("@/webReducer") as WebReducers;
    const { webWorkflow } = require("@/webWorkflow") as WebWorkflow;
    const store = createStore({ ...domainReducers, ...webReducers }, webWorkflow);
    return store as Store<WebState, AnyAction>;
  });

function fillForFile<State extends RootState>(createStore: () => Store<State, AnyAction>) {
  // These serve a whole file, so they may be taken out of the client before it is filled in.
  const client = {
    state: () => client.RootStore.getState(),
    dispatch: (action: AnyAction) => void client.RootStore.dispatch(action),
    isIdle: () => !client.state().RequestModel.status.includes("LOADING"),
    hasEnded: (requestType, objectId) =>
      until(() =>
        requestSelectors.selectIsRequestFinished(client.state(), { requestType, objectId }),
      ),
  } as Client<State>;
  let service: Awaited<ReturnType<typeof startService>>;

  beforeAll(async () => {
    service = await startService(0);
    globalThis.__kx3_config = configFor(service.address);
    // Only now: the services are made on import, from the settings that stand by then.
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
    const control = controlOf(service.address);
    const requests = () => requestsOf(control);
    const alerts = () =>
      [...RootStore.getState().PopUpAlertsModel.values()].map(({ text }) => text);
    const takeAlerts = () => {
      const texts = alerts();
      for (const id of RootStore.getState().PopUpAlertsModel.keys()) {
        RootStore.dispatch(popUpAlertsActions.onRemoveAlert(id));
      }
      return texts;
    };
    const signInHere = async (name: string) => {
      const { authenticateWithCookie } = container.VendaroClient.restApiClient;
      await promiseOf(authenticateWithCookie, `${name}@vendaro.test`, PASSWORD);
      RootStore.dispatch(appActions.onInit());
      await until(
        () => !client.state().OrganizationsModel.organizationsPeople.isEmpty() && client.isIdle(),
      );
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
      signIn: signInHere,
      signInElsewhere,
    });
  });

  afterAll(async () => {
    client.RootStore.dispatch(entityActions.onCloseActivityFeed());
    // Ends also what waits for its time, which would keep the tests from ending.
    client.RootStore.dispatch(onSignOutSuccess());
    await service.close();
  });
  return client;
}
