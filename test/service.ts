import { promiseOf } from "@/client/Callback";
import { VendaroClient } from "@/client/VendaroClient";
import { PASSWORD } from "../service/scenarios";
import { startService } from "../service/startService";
import { createControl, type Control } from "./control";

export { idOf } from "../service/scenarios";

interface Service {
  readonly address: string;
  readonly control: Control;
  readonly client: VendaroClient;
  readonly signIn: (name: string) => Promise<unknown>;
  /** Stops the service and starts it again. The service keeps its data and its URL. */
  readonly restart: () => Promise<void>;
}

/**
 * Starts a local service to test the service or a part of the client. Call this at the top of a
 * test file. The result is ready before the first test. `clientForTestFile` starts the full client.
 */
export function serviceForTestFile(): Service {
  const filled = {} as Service;
  let service: Awaited<ReturnType<typeof startService>>;
  beforeAll(async () => {
    service = await startService(0);
    const { address, restart } = service;
    const client = new VendaroClient({ restApi: { endpoint: `${address}/api` } });
    const signIn = (name: string) =>
      promiseOf(client.restApiClient.authenticateWithCookie, `${name}@vendaro.test`, PASSWORD);
    Object.assign(filled, { address, control: createControl(address), client, signIn, restart });
  });
  afterAll(() => service.close());
  return filled;
}
