import { dropCookies, sendRequest, type HttpAnswer } from "@/platform/http";

interface RequestDescription {
  readonly method: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: string | undefined;
  /** Without it no cookie is sent, and none is kept. */
  readonly credentials?: "include" | undefined;
}

/** A call to the service as it goes over the wire: plain data, which can outlast the app. */
export interface ServiceRequest extends Omit<RequestDescription, "headers"> {
  /** Below the base address. */
  readonly target: string;
}

/** A request that hangs would keep the splash screen up for ever. */
const PATIENCE = 30_000;

/** Sends requests below one base address. */
export class HttpAgent {
  private readonly baseUrl: string;

  constructor({ baseUrl }: { readonly baseUrl: string }) {
    this.baseUrl = baseUrl.endsWith("/") ? baseUrl : `${baseUrl}/`;
  }

  /** Calls `done` once: with the failure when no answer arrived, else with the answer. */
  readonly request = (
    target: string,
    { credentials, ...description }: RequestDescription,
    done: (failure: unknown, answer?: HttpAnswer) => void,
  ) => {
    sendRequest(
      this.baseUrl + target,
      { ...description, credentials: credentials ?? "omit" },
      PATIENCE,
    ).then(
      (answer) => done(null, answer),
      (failure: unknown) => done(failure),
    );
  };

  /** Forgets the sign-in; says whether this platform lets the client do it. */
  readonly dropCookies = dropCookies;
}
