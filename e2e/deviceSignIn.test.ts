import { getRecordedRequests } from "../test/control";
import { until } from "../test/until";
import { devicesForTestFile } from "./devices";

const { start, control } = devicesForTestFile();

test("keeps the user's name from Apple when the first attempt to sign up fails", async () => {
  const zoe = start("ios");
  const findSignUp = async () =>
    (await getRecordedRequests(control)).find(
      ({ method, status }) => method === "PUT" && status === 200,
    );
  await control("POST faults", { path: "users/*/apple", status: 500, times: 1 });
  await zoe.press("Sign in with Apple");
  await zoe.see("Something went wrong");
  await zoe.press("Sign in with Apple");
  expect((await until(findSignUp)).body).toMatchObject({ firstName: "Zoe", lastName: "Marsh" });
});
