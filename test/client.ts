import { startService } from "../service/startService";
import { controlOf, type Control } from "./control";

type Container = typeof import("../src/client/serviceContainer");
type Store = typeof import("../src/rootStore");

interface Client extends Pick<Container, "VendaroClient"> {
  readonly RootStore: Store["RootStore"];
  readonly control: Control;
}

/**
 * For the top of a test file: starts a local service for it, and against that the whole client
 * without its views, with the real store, workflows and services. The tests find it filled in.
 */
export function clientForFile(): Client {
  const client = {} as Client;
  let service: Awaited<ReturnType<typeof startService>>;

  beforeAll(async () => {
    service = await startService(0);
    globalThis.__kx3_config = {
      restApiUri: `${service.address}/api`,
      activityFeedUri: `${service.address.replace("http", "ws")}/feed`,
      activityFeedReconnectionDelay: 5000,
      isTrackingEnabled: true,
    };
    // Only now: the services are made on import, from the settings that stand by then.
    const { VendaroClient } = require("../src/client/serviceContainer") as Container;
    const { RootStore } = require("../src/rootStore") as Store;
    const control = controlOf(service.address);
    Object.assign(client, { VendaroClient, RootStore, control });
  });

  afterAll(() => service.close());
  return client;
}
