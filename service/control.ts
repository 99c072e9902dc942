/*
 * Maps a method and path to a function that reads or changes the running service. Each function
 * takes what it needs from the context and the request's body.
 */
import type { Api } from "./Api";
import type { Fault } from "./Faults";
import type { Feed } from "./Feed";

interface ControlContext {
  readonly api: Api;
  readonly feed: Feed;
  readonly reset: (scenario: string) => void;
}

/**
 * One type serves all endpoints, so its own fields are optional. It extends `Fault` because "POST
 * faults" passes on the whole body.
 */
interface ControlBody extends Fault {
  readonly action?: "drop" | "silence" | "resume" | "send";
  readonly message?: object;
  readonly userId?: string;
  readonly scenario?: string;
}

type ControlHandler = (levers: ControlContext, order: ControlBody) => unknown;

/** Endpoints under `/control`. Tests use them to inspect the service and to simulate failures. */
export const controlHandlers: Readonly<Record<string, ControlHandler>> = {
  "GET requests": ({ api }) => api.requests,
  "DELETE requests": ({ api }) => void (api.requests = []),
  "POST faults": ({ api }, fault) => api.faults.add(fault),
  "DELETE faults": ({ api }) => api.faults.clear(),
  "POST feed": ({ feed }, { action, message = {}, userId }) => {
    // Silence applies to the whole feed and ignores `userId`. A missing or misspelt action throws,
    // so that a test can't continue without its effect.
    if (action === "drop") feed.drop(userId);
    else if (action === "silence") feed.setSilent(true);
    else if (action === "resume") feed.setSilent(false);
    else if (action === "send") feed.send(message, userId);
    else throw new Error("Unknown action for the feed");
  },
  "POST reset": ({ reset }, { scenario = "demo" }) => reset(scenario),
};
