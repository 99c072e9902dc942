import type { Data } from "./Data";
import type { User } from "./entities";

type PathParams<Pattern> = Pattern extends `${string}{${infer Name}}${infer Rest}`
  ? Name | PathParams<Rest>
  : never;

export interface Call<Param extends string = string> {
  readonly data: Data;
  /** The signed-in user. If no user is signed in, reading this property refuses the request. */
  readonly person: User;
  readonly params: Readonly<Record<Param, string>>;
  readonly query: URLSearchParams;
  readonly body: Readonly<Record<string, unknown>>;
  /** URL of this service, as the client sees it. */
  readonly address: string;
  readonly signIn: (userId: string) => void;
  readonly signOut: () => void;
}

type Handler<Param extends string> = (call: Call<Param>) => unknown;

export interface Route {
  readonly verb: string;
  readonly segments: readonly string[];
  readonly handle: Handler<string>;
}

/** Creates routes from a table with keys like `"GET organizations/{organizationId}/people"`. */
export const routes = <Pattern extends string>(table: {
  readonly [P in Pattern]: Handler<PathParams<P>>;
}): readonly Route[] =>
  Object.entries(table as Readonly<Record<string, Handler<string>>>).map(([pattern, handle]) => {
    const [verb = "", path = ""] = pattern.split(" ");
    return { verb, segments: path.split("/"), handle };
  });

const isPathParam = (segment: string) => segment.startsWith("{");

/** Sorts fixed paths before paths with parameters: "users/self" before "users/{email}". */
export const sortRoutes = (all: readonly Route[]): readonly Route[] => {
  const rank = ({ segments }: Route) => segments.map((s) => (isPathParam(s) ? "1" : "0")).join("");
  return [...all].sort((a, b) => (rank(a) < rank(b) ? -1 : 1));
};

export function findRoute(sorted: readonly Route[], verb: string, path: string) {
  const given = path.split("/");
  const route = sorted.find(
    ({ verb: own, segments }) =>
      own === verb &&
      segments.length === given.length &&
      segments.every((segment, place) => isPathParam(segment) || segment === given[place]),
  );
  const params = route?.segments.flatMap((segment, place) =>
    isPathParam(segment) ? [[segment.slice(1, -1), decodeURIComponent(given[place] ?? "")]] : [],
  );
  return route && { route, params: Object.fromEntries(params ?? []) as Record<string, string> };
}
