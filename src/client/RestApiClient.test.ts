import { clientForTestFile } from "../../test/client";
import type { Callback, CallbackMethod } from "./Callback";
import type { ServiceError } from "./serviceErrors";

const client = clientForTestFile();

/** Calls an operation, and returns its error and its result. */
const callAndGetOutcome = <Args extends unknown[]>(
  method: CallbackMethod<Args, unknown>,
  ...args: Args
) =>
  new Promise<{ error: ServiceError | null; result: unknown }>((resolve) => {
    const done: Callback<unknown> = (error, result) =>
      resolve({ error: error as ServiceError | null, result });
    method(...args, done);
  });

test("sends the session cookie with requests after the sign-in", async () => {
  const { authenticateWithCookie, deauthenticate, getCurrentUser } =
    client.container.VendaroClient.restApiClient;
  const before = await callAndGetOutcome(getCurrentUser);
  expect(before.error).toMatchObject({ code: "CLIENT_ERROR", params: { body: { code: 401 } } });

  await callAndGetOutcome(authenticateWithCookie, "mia@vendaro.test", "vendaro");
  expect(await callAndGetOutcome(getCurrentUser)).toMatchObject({
    error: null,
    result: { firstName: "Mia" },
  });

  await callAndGetOutcome(deauthenticate);
  expect((await callAndGetOutcome(getCurrentUser)).error?.params.statusCode).toBe(401);
});

test("sends no request when an id would change the path of the URL", async () => {
  await client.control("DELETE requests");
  const { updateOrganization } = client.container.VendaroClient.restApiClient;
  for (const id of ["", ".", "..", "\ud800"]) {
    const { error } = await callAndGetOutcome(updateOrganization, id, { name: "x" });
    expect(error).toMatchObject({ code: "CLIENT_ERROR", params: { statusCode: 400 } });
  }
  await callAndGetOutcome(updateOrganization, "a+b/../c@d", {});
  expect(await client.requests()).toMatchObject([{ path: "organizations/a%2Bb%2F..%2Fc%40d" }]);
});

test("reports an error without a retry when the connection breaks", async () => {
  await client.control("DELETE requests");
  await client.control("POST faults", { drop: true, times: 1 });
  const { error, result } = await callAndGetOutcome(
    client.container.VendaroClient.restApiClient.getCurrentUser,
  );
  expect([error?.code, result]).toEqual(["FETCH_ERROR", undefined]);
  expect(await client.requests()).toHaveLength(1);
});
