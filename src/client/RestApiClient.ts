import type { Callback, CallbackMethod } from "./Callback";
import { endpoints } from "./endpoints";
import type { Endpoint } from "./endpoints/defineEndpoint";
import { formatUrl } from "./formatUrl";
import { HttpAgent, type ServiceRequest } from "./HttpAgent";
import { processFetchErrorAndResponse } from "./processFetchErrorAndResponse";
import * as serviceErrors from "./serviceErrors";

export interface RestApiOptionsInterface {
  readonly endpoint: string;
}

type RestMethods = {
  readonly [Name in keyof typeof endpoints]: (typeof endpoints)[Name] extends Endpoint<infer Args>
    ? CallbackMethod<Args, unknown>
    : never;
};

/** Client with one method for each endpoint. `Errors` contains the classes of all errors. */
export type RestApiClient = RestMethods & {
  /** Sends a request that exists as plain data, such as a write that the device has stored. */
  readonly repeat: CallbackMethod<[request: ServiceRequest], unknown>;
  readonly Errors: typeof serviceErrors;
};

export const jsonHeaders = { Accept: "application/json", "Content-Type": "application/json" };

export function createRestApiClient(options: RestApiOptionsInterface): RestApiClient {
  const agent = new HttpAgent({ baseUrl: options.endpoint });
  const methods = Object.entries(endpoints).map(([name, endpoint]) => [
    name,
    createEndpointMethod(agent, endpoint as Endpoint<unknown[]>),
  ]);
  return {
    ...(Object.fromEntries(methods) as RestMethods),
    repeat: (request, callback) => sendServiceRequest(agent, request, callback),
    Errors: serviceErrors,
  };
}

/** The callback is always the last argument, even if optional arguments are left out. */
function createEndpointMethod(
  agent: HttpAgent,
  { verb, describe, sendsCookie }: Endpoint<unknown[]>,
) {
  const buildRequest = (...args: unknown[]): ServiceRequest => {
    const call = describe(...args);
    return {
      method: verb,
      target: formatUrl(call.path, call.query),
      body: "body" in call ? jsonToString(call.body) : undefined,
      credentials: sendsCookie ? "include" : undefined,
    };
  };
  const method = (...given: unknown[]) => {
    const callback = given.at(-1) as Callback<unknown>;
    try {
      sendServiceRequest(agent, buildRequest(...given.slice(0, -1)), callback);
    } catch (refusal) {
      callback(refusal);
    }
  };
  return Object.assign(method, { buildRequest });
}

const sendServiceRequest = (
  agent: HttpAgent,
  { target, ...description }: ServiceRequest,
  callback: Callback<unknown>,
) =>
  agent.request(target, { ...description, headers: jsonHeaders }, (failure, response) =>
    processFetchErrorAndResponse(failure, response, callback),
  );

/** Formats a request body as JSON. Without a value, the body is an empty object. */
export const jsonToString = (value: unknown = {}) => JSON.stringify(value, null, 2);
