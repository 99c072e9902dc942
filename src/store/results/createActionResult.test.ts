import { ClientError, FetchError } from "@/client/serviceErrors";
import { createActionResult } from "./createActionResult";

const createRefusalError = (message: string) =>
  new ClientError(409, "Conflict", { code: 409, message });
const fallback = "Something went wrong. Please try again later.";

test.each([
  [
    "creates the result code of a refused request from the service's message",
    {
      isOk: true,
      code: "client.restApiClient.userRegister",
      error: createRefusalError("ERROR_DUPLICATE_USER"),
    },
    false,
    "CLIENT_ERROR: ERROR_DUPLICATE_USER client.restApiClient.userRegister",
    "This email is already registered",
  ],
  [
    "shows the message for the caller's code, not the one for the error",
    { code: "onTaskCreateFailure", error: new FetchError(new Error("offline")) },
    false,
    "FETCH_ERROR",
    "Something went wrong and we can’t create your task",
  ],
  [
    "uses the text of an unknown error as the code",
    { code: "unheard of", error: new TypeError("Oh") },
    false,
    "TypeError: Oh",
    fallback,
  ],
  [
    "inserts the service's error text into the message",
    { code: "onAuthorizeOAuth2Failure", error: createRefusalError("No $& here") },
    false,
    "CLIENT_ERROR: No $& here onAuthorizeOAuth2Failure",
    "Something went wrong and we can't authorize: No $& here",
  ],
  [
    "shows the default message for an unknown result code",
    { isOk: true, code: "login ok" },
    true,
    "login ok",
    fallback,
  ],
  [
    "shows no message for a result code with an empty text",
    { code: "gapi.signInSafeError" },
    false,
    "gapi.signInSafeError",
    "",
  ],
  [
    "reports a missing result code",
    { isOk: true },
    true,
    "missingActionResultCodeButOk",
    "Action was successful but action code is missing",
  ],
])("%s", (_name, outcome, isOk, code, text) => {
  const result = createActionResult({ ...outcome, data: 7 });
  expect(result).toMatchObject({ isOk, code, data: 7, humanMessage: { text } });
});
