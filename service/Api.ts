import type { IncomingHttpHeaders, IncomingMessage, ServerResponse } from "node:http";
import { guardWorkspaceBoundaries } from "./workspaceBoundaries";
import type { Data } from "./Data";
import { Faults, type Fault } from "./Faults";
import { writeHistory } from "./history";
import { notifyAboutChanges } from "./changeNotifications";
import { readBody } from "./readBody";
import { notFound, Refusal } from "./Refusal";
import { accountRoutes } from "./routes/accounts";
import { thirdPartyAppRoutes } from "./routes/apps";
import { boardRoutes } from "./routes/boards";
import { cardRoutes } from "./routes/cards";
import { chatRoutes } from "./routes/chat";
import { chatWithMeRoutes } from "./routes/chatWithMe";
import { checklistRoutes } from "./routes/checklists";
import { conversationRoutes } from "./routes/conversations";
import { extensionRoutes } from "./routes/extensions";
import { fileRoutes } from "./routes/files";
import { integrationRoutes } from "./routes/integrations";
import { jobRoutes } from "./routes/jobs";
import { taskListRoutes } from "./routes/lists";
import { notificationRoutes } from "./routes/notifications";
import { oAuthRoutes } from "./routes/oAuth";
import { cardRelationRoutes } from "./routes/cardRelations";
import { overviewRoutes } from "./routes/overviews";
import { peopleRoutes } from "./routes/people";
import { userSpaceSettingsRoutes } from "./routes/projectSettings";
import { recurrenceRoutes } from "./routes/recurrence";
import { signInRoutes } from "./routes/signIn";
import { spaceRoutes } from "./routes/spaces";
import { projectStructureRoutes } from "./routes/structure";
import { tagRoutes } from "./routes/tags";
import { usageRoutes } from "./routes/usage";
import { userStatusRoutes } from "./routes/userStatuses";
import { viewSettingsRoutes } from "./routes/views";
import { webStartRoutes } from "./routes/webStart";
import { workspaceRoutes } from "./routes/workspaces";
import { findRoute, sortRoutes, type Call } from "./routing";
import type { Sessions } from "./Sessions";

const sortedRoutes = sortRoutes(
  [
    signInRoutes,
    accountRoutes,
    workspaceRoutes,
    peopleRoutes,
    userStatusRoutes,
    extensionRoutes,
    spaceRoutes,
    userSpaceSettingsRoutes,
    projectStructureRoutes,
    conversationRoutes,
    boardRoutes,
    taskListRoutes,
    cardRoutes,
    cardRelationRoutes,
    checklistRoutes,
    recurrenceRoutes,
    chatRoutes,
    tagRoutes,
    viewSettingsRoutes,
    notificationRoutes,
    fileRoutes,
    chatWithMeRoutes,
    thirdPartyAppRoutes,
    oAuthRoutes,
    integrationRoutes,
    jobRoutes,
    usageRoutes,
    webStartRoutes,
    overviewRoutes,
  ].flat(),
);

export interface RecordedRequest {
  readonly method: string;
  readonly path: string;
  readonly query: object;
  readonly headers: object;
  readonly body: unknown;
  status: number | null;
}

interface ApiResponse {
  readonly status: number;
  readonly body: unknown;
  readonly cookie?: string | undefined;
}

const createErrorResponse = (
  status: number,
  message: string,
  params: object = {},
): ApiResponse => ({
  status,
  body: { status: "error", code: status, message, params },
});

/** Handles REST requests: runs the matching route, and sends its result. */
export class Api {
  readonly faults = new Faults();
  requests: RecordedRequest[] = [];

  constructor(
    private readonly data: Data,
    private readonly sessions: Sessions,
  ) {}

  async handle(request: IncomingMessage, response: ServerResponse, url: URL) {
    const method = request.method ?? "GET";
    const path = url.pathname.replace(/^\/api\//, "");
    const body = await readBody(request);
    const query = Object.fromEntries(url.searchParams);
    const { headers } = request;
    const record: RecordedRequest = {
      method,
      path,
      query,
      headers,
      body: body instanceof Refusal ? null : body,
      status: null,
    };
    this.requests.push(record);

    const fault = this.faults.take(method, path);
    if (fault?.delayMs) await this.faults.delay(fault.delayMs);
    if (fault?.drop) {
      response.destroy();
      return;
    }
    const answer =
      getFaultResponse(fault) ?? this.respond(method, path, url.searchParams, body, headers);
    record.status = answer.status;
    if (fault?.responseDelayMs) await this.faults.delay(fault.responseDelayMs);
    if (fault?.dropResponse) {
      response.destroy();
      return;
    }
    if (fault?.page) {
      response.writeHead(answer.status, { "Content-Type": "text/html" }).end(fault.page);
      return;
    }
    response.writeHead(answer.status, {
      "Content-Type": "application/json; charset=utf-8",
      ...(answer.cookie && { "Set-Cookie": answer.cookie }),
    });
    response.end(JSON.stringify(answer.body));
  }

  private respond(
    verb: string,
    path: string,
    query: URLSearchParams,
    body: Call["body"] | Refusal,
    { cookie: cookies, host }: IncomingHttpHeaders,
  ): ApiResponse {
    const { data, sessions } = this;
    let cookie: string | undefined;
    try {
      if (body instanceof Refusal) throw body;
      const found = findRoute(sortedRoutes, verb, path);
      if (!found) throw notFound();
      const call: Call = {
        data,
        query,
        body,
        params: found.params,
        address: `http://${host}`,
        get person() {
          const person = data.get("user", sessions.find(cookies)?.userId ?? "");
          if (!person) throw new Refusal(401, "Unauthorized");
          return person;
        },
        signIn: (userId) => (cookie = sessions.open(userId)),
        signOut: () => (cookie = sessions.close(cookies)),
      };
      const actorId = sessions.find(cookies)?.userId ?? "";
      const response = data.runTransaction(
        (changes) => {
          const given = found.route.handle(call);
          writeHistory(data, actorId, changes);
          notifyAboutChanges(data, actorId, changes);
          return given;
        },
        (change) => guardWorkspaceBoundaries(data, change),
      );
      return { status: 200, body: { status: "ok", code: 200, response }, cookie };
    } catch (error) {
      if (error instanceof Refusal)
        return createErrorResponse(error.status, error.message, error.params);
      console.error(error);
      return createErrorResponse(500, "INTERNAL");
    }
  }
}

const getFaultResponse = (fault: Fault | undefined): ApiResponse | undefined => {
  if (!fault?.status) return undefined;
  return fault.body === undefined
    ? createErrorResponse(fault.status, "Fault")
    : { status: fault.status, body: fault.body };
};
