import type { Query } from "@/client/formatUrl";

/** Parts of a request that depend on the arguments of the call. */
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

/** Start of the next page, as given by the previous response. Empty for the first page. */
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
