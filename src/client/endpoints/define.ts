import type { Query } from "@/client/formatUrl";

/** What one call puts into its request. */
interface EndpointCall {
  readonly path: string;
  readonly query?: Query;
  readonly body?: object;
}

export interface Endpoint<Args extends unknown[]> {
  readonly verb: string;
  readonly describe: (...args: Args) => EndpointCall;
  readonly sendsCookie: boolean;
}

/** Where a page begins, as the answer before it said; nothing for the first one. */
export type Page = string | number | null | undefined;

const endpointWith =
  (verb: string) =>
  <Args extends unknown[]>(
    describe: (...args: Args) => EndpointCall,
    { sendsCookie = true } = {},
  ): Endpoint<Args> => ({ verb, describe, sendsCookie });

export const get = endpointWith("GET");
export const post = endpointWith("POST");
export const put = endpointWith("PUT");
export const patch = endpointWith("PATCH");
export const remove = endpointWith("DELETE");
