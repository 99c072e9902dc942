/*
 * Checks how an HTTP response or a network failure becomes the arguments of a callback. Tables of
 * status, content type and body text go through processResponse, which builds a real Response and
 * collects what the callback receives. Successes must give null and a result, and failures a
 * single error with the expected code. The last test covers the path without any response, where
 * the callback runs before the function returns.
 */
import { processFetchErrorAndResponse } from "./processFetchErrorAndResponse";

const JSON_TYPE = "application/json; charset=utf-8";
const CSV_TYPE = "text/csv; charset=utf-8";

/** Returns the arguments that the callback receives for a response of the service. */
const processResponse = (status: number, type: string | null, text: string) =>
  new Promise<unknown[]>((resolve) => {
    const headers: HeadersInit = type === null ? {} : { "Content-Type": type };
    // A stream body gets no default content type. A plain string would add text/plain, and the
    // case with a missing content type would then test something else.
    const response = new Response(new Blob([text]).stream(), { status, headers });
    // Collects all arguments, so the tests can also tell how many were passed.
    processFetchErrorAndResponse(null, response, (...given) => resolve(given));
  });

test.each([
  ["its result", 200, JSON_TYPE, '{"status":"ok","code":200,"response":[1]}', [1]],
  ["undefined if it has no result", 200, JSON_TYPE, '{"status":"ok","code":null}', undefined],
  ["its text if it is CSV", 200, CSV_TYPE, "a,b", "a,b"],
])("for a successful response, returns %s", async (_name, status, type, text, result) => {
  expect(await processResponse(status, type, text)).toEqual([null, result]);
});

// The expected objects list only the fields that matter. An HTTP status of 200 isn't enough for
// success: an envelope with the status "error" still gives an error, and its params arrive
// unchanged.
test.each([
  [
    "a successful JSON response without a code field",
    200,
    JSON_TYPE,
    '{"status":"ok"}',
    { code: "BAD_ENVELOPE_ERROR" },
  ],
  [
    "an error response without a params field",
    200,
    JSON_TYPE,
    '{"status":"error","code":1}',
    { code: "BAD_ENVELOPE_ERROR" },
  ],
  [
    "an error response with HTTP status 200",
    200,
    JSON_TYPE,
    '{"status":"error","code":1,"params":{"statusCode":403,"body":{"code":403}}}',
    { code: "REST_API_ERROR", params: { statusCode: 403, body: { code: 403 } } },
  ],
  ["an empty response body", 200, JSON_TYPE, "null", { code: "EXPECTED_RESPONSE_BODY_ERROR" }],
  ["invalid JSON", 200, JSON_TYPE, "", { code: "JSON_PARSE_ERROR" }],
  [
    "a request that the service refuses",
    401,
    JSON_TYPE,
    '{"code":401,"message":"Unauthorized"}',
    {
      code: "CLIENT_ERROR",
      params: { statusCode: 401, body: { code: 401, message: "Unauthorized" } },
    },
  ],
  ["a redirect", 302, JSON_TYPE, "{}", { code: "UNEXPECTED_STATUS_CODE_ERROR" }],
  [
    "a CSV response with status 500",
    500,
    CSV_TYPE,
    "sorry",
    { code: "SERVER_ERROR", params: { body: "sorry" } },
  ],
  [
    "an HTML error page",
    502,
    "text/html",
    "<p>Bad gateway",
    { code: "UNSUPPORTED_CONTENT_TYPE_ERROR", message: "<p>Bad gateway" },
  ],
  [
    "a content type without charset",
    200,
    "application/json",
    "{}",
    { code: "UNSUPPORTED_CONTENT_TYPE_ERROR" },
  ],
  [
    "a missing content type",
    200,
    null,
    "{}",
    { code: "UNSUPPORTED_CONTENT_TYPE_ERROR", message: "" },
  ],
])("returns an error for %s", async (_name, status, type, text, error) => {
  const given = await processResponse(status, type, text);
  // For arrays, toMatchObject also compares the length, so this fails if a result follows the
  // error.
  expect(given).toMatchObject([error]);
});

test("returns the network error when there is no response", () => {
  const callback = jest.fn();
  processFetchErrorAndResponse(new TypeError("Network request failed"), undefined, callback);
  // 1006 is the WebSocket code for a connection that closed abnormally. The failure is a plain
  // object here, not an Error.
  processFetchErrorAndResponse({ code: 1006 }, undefined, callback);
  expect(callback.mock.calls).toMatchObject([
    [{ code: "FETCH_ERROR", message: "Network request failed" }],
    [{ message: "WS_ABNORMAL_CLOSURE", params: { statusCode: 1006 } }],
  ]);
});
