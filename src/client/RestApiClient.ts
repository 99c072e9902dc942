import type { Callback, CallbackMethod } from "./Callback";
import { endpoints } from "./endpoints";
import type { Endpoint } from "./endpoints/define";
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

/** One method for each endpoint, and the classes of errors that they fail with. */
export type RestApiClient = RestMethods & {
  /** Sends again what a method has described. */
  readonly repeat: CallbackMethod<[request: ServiceRequest], unknown>;
  readonly Errors: typeof serviceErrors;
};

export const jsonHeaders = { Accept: "application/json", "Content-Type": "application/json" };

export function createRestApiClient(options: RestApiOptionsInterface): RestApiClient {
  const agent = new HttpAgent({ baseUrl: options.endpoint });
  const methods = Object.entries(endpoints).map(([name, endpoint]) => [
    name,
    createMethod(agent, endpoint as Endpoint<unknown[]>),
  ]);
  return {
    ...(Object.fromEntries(methods) as RestMethods),
    repeat: (request, callback) => sendRequest(agent, request, callback),
    Errors: serviceErrors,
  };
}

/** The callback is the last argument, also where optional ones before it are left out. */
function createMethod(agent: HttpAgent, { verb, describe, sendsCookie }: Endpoint<unknown[]>) {
  const requestOf = (...args: unknown[]): ServiceRequest => {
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
      sendRequest(agent, requestOf(...given.slice(0, -1)), callback);
    } catch (refusal) {
      callback(refusal);
    }
  };
  return Object.assign(method, { requestOf });
}

const sendRequest = (
  agent: HttpAgent,
  { target, ...description }: ServiceRequest,
  callback: Callback<unknown>,
) =>
  agent.request(target, { ...description, headers: jsonHeaders }, (failure, answer) =>
    processFetchErrorAndResponse(failure, answer, callback),
  );

/** The JSON text of a body; without one, that of an empty object. */
export const jsonToString = (value: unknown = {}) => JSON.stringify(value, null, 2);
