import { ClientError, FetchError } from "@/client/serviceErrors";
import { createActionResult } from "./createActionResult";

const createRefusalError = (message: string) =>
  new ClientError(409, "Conflict", { code: 409, message });
const fallback = "Something went wrong. Please try again later.";

test.each([
  [
    "the code contains the service's message",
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
    "the caller's code determines the message",
    { code: "onTaskCreateFailure", error: new FetchError(new Error("offline")) },
    false,
    "FETCH_ERROR",
    "Something went wrong and we can’t create your task",
  ],
  [
    "the text of an unknown error is the code",
    { code: "unheard of", error: new TypeError("Oh") },
    false,
    "TypeError: Oh",
    fallback,
  ],
  [
    "the message contains the service's error text",
    { code: "onAuthorizeOAuth2Failure", error: createRefusalError("No $& here") },
    false,
    "CLIENT_ERROR: No $& here onAuthorizeOAuth2Failure",
    "Something went wrong and we can't authorize: No $& here",
  ],
  [
    "an unknown code has the default message",
    { isOk: true, code: "login ok" },
    true,
    "login ok",
    fallback,
  ],
  [
    "a code with an empty text has no message",
    { code: "gapi.signInSafeError" },
    false,
    "gapi.signInSafeError",
    "",
  ],
  [
    "a missing code causes a warning",
    { isOk: true },
    true,
    "missingActionResultCodeButOk",
    "Action was successful but action code is missing",
  ],
])("a result has a code and a message for the user: %s", (_name, outcome, isOk, code, text) => {
  const result = createActionResult({ ...outcome, data: 7 });
  expect(result).toMatchObject({ isOk, code, data: 7, humanMessage: { text } });
});
