/*
 * Builds the REST client from the given options or the local service's address, and keeps it
 * together with a user context and an emitter for client errors.
 */
import { localServiceUrl } from "@/platform/localService";
import { EventEmitter } from "./EventEmitter";
import {
  createRestApiClient,
  type RestApiClient,
  type RestApiOptionsInterface,
} from "./RestApiClient";
import { UserContext } from "./UserContext";

interface VendaroClientOptions {
  readonly restApi: RestApiOptionsInterface;
}

const defaultOptions: VendaroClientOptions = { restApi: { endpoint: `${localServiceUrl}/api/` } };

/** Client for the service's REST API, with the ids of the current user and workspace. */
export class VendaroClient {
  readonly restApiClient: RestApiClient;
  readonly clientErrorEmitter = new EventEmitter<{ clientError: [error: unknown] }>();

  /**
   * The default is evaluated at each construction, so clients created without a context do not
   * share one.
   */
  constructor(
    options: Partial<VendaroClientOptions> = {},
    readonly userContext = new UserContext(),
  ) {
    // The merge is shallow: a given `restApi` replaces the default as a whole, so it must bring
    // its own `endpoint`.
    this.restApiClient = createRestApiClient({ ...defaultOptions, ...options }.restApi);
  }
}
