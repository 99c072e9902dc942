import type { Query } from "./formatUrl";
import { path } from "./path";

/** What one call puts into its request. */
export interface EndpointCall {
  readonly path: string;
  readonly query?: Query | undefined;
  readonly body?: object | undefined;
}

export interface Endpoint<Args extends unknown[]> {
  readonly verb: "GET" | "POST" | "PUT" | "PATCH" | "DELETE";
  readonly describe: (...args: Args) => EndpointCall;
  readonly sendsCookie: boolean;
}

const verb =
  (name: Endpoint<never>["verb"]) =>
  <Args extends unknown[]>(
    describe: (...args: Args) => EndpointCall,
    { sendsCookie = true } = {},
  ): Endpoint<Args> => ({ verb: name, describe, sendsCookie });

const get = verb("GET");
const post = verb("POST");

/** Every call that the service answers: its name, verb, path, query and body. */
export const endpoints = {
  // Sign-in
  authenticateWithCookie: post((login: string, password: string) => ({
    path: path`authenticate/password`,
    body: { login, password, type: "cookie" },
  })),
  deauthenticate: post(() => ({ path: path`deauthenticate` })),

  // The signed-in person
  getCurrentUser: get(() => ({ path: path`users/self` })),
};
