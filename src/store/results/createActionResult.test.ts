import { ClientError, FetchError } from "@/client/serviceErrors";
import { createActionResult } from "./createActionResult";

const refusal = (message: string) => new ClientError(409, "Conflict", { code: 409, message });
const fallback = "Something went wrong. Please try again later.";

test.each([
  [
    "a refused call is named by the service's message",
    {
      isOk: true,
      code: "client.restApiClient.userRegister",
      error: refusal("ERROR_DUPLICATE_USER"),
    },
    false,
    "CLIENT_ERROR: ERROR_DUPLICATE_USER client.restApiClient.userRegister",
    "This email is already registered",
  ],
  [
    "the caller's code has the first word on the message",
    { code: "onTaskCreateFailure", error: new FetchError(new Error("offline")) },
    false,
    "FETCH_ERROR",
    "Something went wrong and we can’t create your task",
  ],
  [
    "an error of our own gives its text",
    { code: "unheard of", error: new TypeError("Oh") },
    false,
    "TypeError: Oh",
    fallback,
  ],
  [
    "a message is filled in",
    { code: "onAuthorizeOAuth2Failure", error: refusal("No $& here") },
    false,
    "CLIENT_ERROR: No $& here onAuthorizeOAuth2Failure",
    "Something went wrong and we can't authorize: No $& here",
  ],
  ["a success without a row", { isOk: true, code: "login ok" }, true, "login ok", fallback],
  ["a quiet failure", { code: "gapi.signInSafeError" }, false, "gapi.signInSafeError", ""],
  [
    "no code",
    { isOk: true },
    true,
    "missingActionResultCodeButOk",
    "Action was successful but action code is missing",
  ],
])("%s", (_name, outcome, isOk, code, text) => {
  const result = createActionResult({ ...outcome, data: 7 });
  expect(result).toMatchObject({ isOk, code, data: 7, humanMessage: { text } });
});
