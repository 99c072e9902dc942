import type { Query } from "@/client/formatUrl";

/** Parts of a request that depend on the arguments of the call. */
interface EndpointRequest {
  readonly path: string;
  readonly query?: Query;
  readonly body?: object;
}

export interface Endpoint<Args extends unknown[]> {
  readonly verb: string;
  readonly describe: (...args: Args) => EndpointRequest;
  readonly sendsCookie: boolean;
}

/** Start of the next page, from the previous response. Empty for the first page. */
export type PageCursor = string | number | null | undefined;

const createEndpointFactory =
  (verb: string) =>
  <Args extends unknown[]>(
    describe: (...args: Args) => EndpointRequest,
    { sendsCookie = true } = {},
  ): Endpoint<Args> => ({ verb, describe, sendsCookie });

export const get = createEndpointFactory("GET");
export const post = createEndpointFactory("POST");
export const put = createEndpointFactory("PUT");
export const patch = createEndpointFactory("PATCH");
export const remove = createEndpointFactory("DELETE");
