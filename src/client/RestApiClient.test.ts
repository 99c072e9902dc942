import { clientForFile } from "../../test/client";
import type { Callback, CallbackMethod } from "./Callback";
import type { ServiceError } from "./serviceErrors";

const client = clientForFile();

/** How often the callback of a call was used, and with what. */
const outcomeOf = <Args extends unknown[]>(method: CallbackMethod<Args, unknown>, ...args: Args) =>
  new Promise<{ error: ServiceError | null; result: unknown }>((resolve) => {
    const done: Callback<unknown> = (error, result) =>
      resolve({ error: error as ServiceError | null, result });
    method(...args, done);
  });

test("signs in with a cookie that later calls carry", async () => {
  const { authenticateWithCookie, deauthenticate, getCurrentUser } =
    client.VendaroClient.restApiClient;
  const before = await outcomeOf(getCurrentUser);
  expect(before.error).toMatchObject({ code: "CLIENT_ERROR", params: { body: { code: 401 } } });

  await outcomeOf(authenticateWithCookie, "mia@vendaro.test", "vendaro");
  expect(await outcomeOf(getCurrentUser)).toMatchObject({
    error: null,
    result: { firstName: "Mia" },
  });

  await outcomeOf(deauthenticate);
  expect((await outcomeOf(getCurrentUser)).error?.params.statusCode).toBe(401);
});
