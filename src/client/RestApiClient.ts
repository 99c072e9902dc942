import type { Callback, CallbackMethod } from "./Callback";
import { endpoints } from "./endpoints";
import type { Endpoint } from "./endpoints/define";
import { formatUrl } from "./formatUrl";
import { HttpAgent } from "./HttpAgent";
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
export type RestApiClient = RestMethods & { readonly Errors: typeof serviceErrors };

export const jsonHeaders = { Accept: "application/json", "Content-Type": "application/json" };

export function createRestApiClient(options: RestApiOptionsInterface): RestApiClient {
  const agent = new HttpAgent({ baseUrl: options.endpoint });
  const methods = Object.entries(endpoints).map(([name, endpoint]) => [
    name,
    createMethod(agent, endpoint as Endpoint<unknown[]>),
  ]);
  return { ...(Object.fromEntries(methods) as RestMethods), Errors: serviceErrors };
}

/** The callback is the last argument, also where optional ones before it are left out. */
const createMethod = (agent: HttpAgent, { verb, describe, sendsCookie }: Endpoint<unknown[]>) => {
  const method = (...given: unknown[]) => {
    const callback = given.at(-1) as Callback<unknown>;
    try {
      const call = describe(...given.slice(0, -1));
      const description = {
        method: verb,
        headers: jsonHeaders,
        body: "body" in call ? jsonToString(call.body) : undefined,
        credentials: sendsCookie ? ("include" as const) : undefined,
      };
      agent.request(formatUrl(call.path, call.query), description, (failure, answer) =>
        processFetchErrorAndResponse(failure, answer, callback),
      );
    } catch (refusal) {
      callback(refusal);
    }
  };
  return Object.assign(method, { verb });
};

/** The JSON text of a body; without one, that of an empty object. */
export const jsonToString = (value: unknown = {}) => JSON.stringify(value, null, 2);
