import { promiseOf } from "@/client/Callback";
import { VendaroClient } from "@/client/VendaroClient";
import { PASSWORD } from "../service/scenarios";
import { startService } from "../service/startService";
import { controlOf, type Control } from "./control";

export { idOf } from "../service/scenarios";

interface Service {
  readonly address: string;
  readonly control: Control;
  /** The client's own way to this service. */
  readonly client: VendaroClient;
  readonly signIn: (name: string) => Promise<unknown>;
  /** Ends the service and starts it again; it keeps its data and its address. */
  readonly restart: () => Promise<void>;
}

/**
 * For the top of a test file about the service or a single part of the client: starts a local
 * service for it. The tests find it filled in. `clientForFile` gives the whole client.
 */
export function serviceForFile(): Service {
  const filled = {} as Service;
  let service: Awaited<ReturnType<typeof startService>>;
  beforeAll(async () => {
    service = await startService(0);
    const { address, restart } = service;
    const client = new VendaroClient({ restApi: { endpoint: `${address}/api` } });
    const signIn = (name: string) =>
      promiseOf(client.restApiClient.authenticateWithCookie, `${name}@vendaro.test`, PASSWORD);
    Object.assign(filled, { address, control: controlOf(address), client, signIn, restart });
  });
  afterAll(() => service.close());
  return filled;
}
