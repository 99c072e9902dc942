import { signIn } from "../test/otherUser";
import { serviceForTestFile } from "../test/service";
import { until } from "../test/until";
import { idOf, PASSWORD } from "./scenarios";
import { startService } from "./startService";

const service = serviceForTestFile();

test.each([
  ["mia", "wrong", "Unauthorized"],
  ["nobody", "vendaro", "Unauthorized"],
  ["dora", "vendaro", "Account deleted"],
])("refuses to sign in %s with the password %s (error: %s)", async (name, password, message) => {
  await expect(signIn(service.address, name, password)).rejects.toThrow(message);
});

test("lets only admins rename a workspace", async () => {
  const rename = `PATCH organizations/${idOf("acme")}`;
  const [nora, mia] = [await signIn(service.address, "nora"), await signIn(service.address, "mia")];
  expect(await nora.call(rename, { name: "Mine" })).toMatchObject({ status: "error", code: 404 });
  expect(await mia.call(rename, { name: "Mine" })).toMatchObject({ status: "error", code: 403 });
  expect(await nora.call("GET users/self/organizations")).toMatchObject({
    response: { organizations: [] },
  });
});

test.each([
  ["password", "users/password/token", { token: idOf("anna"), password: "mine" }],
  [
    "custom fields",
    `customFields/user-in-organization/${idOf("acme anna")}`,
    { "chat-with-me.inviterId": idOf("mia") },
  ],
])("refuses to change another user's %s", async (_what, path, body) => {
  const mia = await signIn(service.address, "mia");
  expect(await mia.call(`PATCH ${path}`, body)).toMatchObject({ code: 403 });
});

test("undoes all changes of a request that fails halfway", async () => {
  const mia = await signIn(service.address, "mia");
  const space = {
    organizationId: idOf("acme"),
    projectType: "project",
    projectPeople: [{ userId: idOf("nora"), role: "member" }],
  };
  expect(await mia.call(`PUT projects/${idOf("new")}`, space)).toMatchObject({ code: 404 });
  expect(await mia.call(`GET projects/${idOf("new")}`)).toMatchObject({ code: 404 });
});

test("the feed sends a change only to users who may see it", async () => {
  const anna = await signIn(service.address, "anna");
  const feeds = await Promise.all(
    ["anna", "gus", "nora"].map(async (name) => (await signIn(service.address, name)).listen()),
  );
  await anna.call(`PATCH organizations/${idOf("acme")}`, { name: "Acme & Co" });
  await anna.call("POST deauthenticate");
  const change = {
    type: "entity",
    entityType: "organization",
    operation: "UPDATE",
    entityId: idOf("acme"),
    body: { name: "Acme & Co" },
  };
  expect(feeds.map(({ messages }) => messages[0])).toMatchObject(
    feeds.map(() => ({ type: "welcome" })),
  );
  expect(
    feeds.map(({ messages }) => messages.filter(({ type }) => type === "entity")),
  ).toMatchObject([[change], [change], []]);
  feeds.forEach(({ close }) => close());
});

test("the feed sends nothing to a user who has signed out", async () => {
  const [anna, mia] = [await signIn(service.address, "anna"), await signIn(service.address, "mia")];
  const [ended, open] = [await mia.listen(), await anna.listen()];
  await mia.call("POST deauthenticate");
  await anna.call("PATCH users/self", { locale: "fr" });
  await until(() => open.messages.some(({ type }) => type === "entity"));
  expect(ended.messages.filter(({ type }) => type === "entity")).toEqual([]);
  open.close();
});

test("users stay signed in when the service restarts", async () => {
  const first = await startService(0);
  const anna = await signIn(first.address, "anna");
  await first.close();
  const next = await startService(Number(new URL(first.address).port));
  const response = await anna.call("GET users/self");
  await next.close();
  expect(response).toMatchObject({ response: { firstName: "Anna" } });
});

test("keeps the sessions of two services in one browser separate", async () => {
  const other = await startService(0);
  const cookies = [];
  for (const [address, name] of [
    [service.address, "anna"],
    [other.address, "mia"],
  ] as const) {
    const body = JSON.stringify({ login: `${name}@vendaro.test`, password: PASSWORD });
    const response = await fetch(`${address}/api/authenticate/password`, { method: "POST", body });
    cookies.push(response.headers.get("Set-Cookie")?.split(";")[0]);
  }
  const headers = { Cookie: cookies.join("; ") };
  const person = await (await fetch(`${other.address}/api/users/self`, { headers })).json();
  await other.close();
  expect(person).toMatchObject({ response: { firstName: "Mia" } });
});

test.each<[string, number, string, RequestInit?]>([
  ["a URL that begins with two slashes", 404, "//x.css"],
  ["an invalid escape sequence in a URL", 400, "/api/users/%E0%A4%A"],
  ["a body of 2 MB", 413, "/api/users/self", { method: "PATCH", body: "x".repeat(2_000_000) }],
  [
    "a web page's request to reset the service",
    404,
    "/control/reset",
    { method: "POST", headers: { Origin: "http://localhost:8081" } },
  ],
])("refuses invalid or forbidden requests: %s", async (_what, status, path, request = {}) => {
  expect(await fetch(service.address + path, request)).toMatchObject({ status });
});

test.each([
  ["the development server", "http://localhost:8081", "http://localhost:8081"],
  ["another computer", "http://localhost.vendaro.test:8081", null],
])("lets only the development server's pages read responses: %s", async (_who, origin, allowed) => {
  const request = { method: "OPTIONS", headers: { Origin: origin } };
  const { headers } = await fetch(`${service.address}/api/users/self`, request);
  expect(headers.get("Access-Control-Allow-Origin")).toBe(allowed);
});

test("lets tests simulate failures, inspect requests and reset the data", async () => {
  const { control } = service;
  const anna = await signIn(service.address, "anna");
  await control("DELETE requests");
  await control("POST faults", { method: "GET", path: "users/*", status: 503, times: 1 });
  expect(await anna.call("PATCH users/self", { locale: "pl" })).toMatchObject({ status: "ok" });
  expect(await anna.call("GET users/self")).toMatchObject({ status: "error", code: 503 });
  expect(await anna.call("GET users/self")).toMatchObject({ response: { locale: "pl" } });
  expect(await control("GET requests")).toMatchObject([
    { method: "PATCH", path: "users/self", body: { locale: "pl" }, status: 200 },
    { method: "GET", status: 503 },
    { method: "GET", status: 200 },
  ]);

  await control("POST reset");
  expect(await anna.call("GET users/self")).toMatchObject({ code: 401 });
  expect(await (await signIn(service.address, "anna")).call("GET users/self")).toMatchObject({
    response: { locale: "en" },
  });
});

test("simulates dropped and outdated responses", async () => {
  const { control } = service;
  const [anna, mia] = [await signIn(service.address, "anna"), await signIn(service.address, "mia")];
  await control("POST faults", { method: "PATCH", dropResponse: true, times: 1 });
  await expect(mia.call("PATCH users/self", { firstName: "Maja" })).rejects.toThrow("fetch failed");
  await service.restart();
  await control("POST faults", { method: "GET", responseDelayMs: 300, times: 1 });
  await control("DELETE requests");
  const late = anna.call(`GET organizations/${idOf("acme")}/people`);
  await until(async () => JSON.stringify(await control("GET requests")).includes('"status":200'));
  await mia.call("PATCH users/self", { firstName: "Mia" });
  expect(JSON.stringify(await late)).toContain("Maja");
});
