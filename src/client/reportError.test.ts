/*
 * Checks what reportError hands to the crash-report client: the error, the user, and details with
 * private values blanked or left out. captureReport installs a fake client and waits for its call.
 * The report context outlives a test, and setReportContext keeps the parts it isn't given, so the
 * order of the tests matters: the first one needs a context in which no user has been set.
 */
import { setReportContext, reportError } from "./reportError";
import { BadEnvelopeError, ClientError, UnsupportedContentTypeError } from "./serviceErrors";

/** Reports an error, and returns what the crash-report service receives. */
const captureReport = (error: unknown, extra?: object) =>
  new Promise<{ error: unknown; user: object; extra: object }>((resolve) => {
    // The promise settles only through this function, so a report that is never sent shows up as a
    // timeout.
    const captureException = (reported: unknown, user: object, sent: object) =>
      resolve({ error: reported, user, extra: sent });
    setReportContext({ client: { init() {}, captureException } });
    reportError(error, extra);
  });

test("reports an error before the signed-in user is loaded", async () => {
  expect(await captureReport(new Error("Too early"))).toEqual({
    error: new Error("Too early"),
    user: {},
    extra: { storeState: { currentUser: {} }, errorDetails: { message: "Too early" } },
  });
});

test("reports the user and the details of an error without secrets", async () => {
  const user = { id: "1", firstName: "Mia", lastName: "Larsen", email: "mia@vendaro.test" };
  setReportContext({ getCurrentUser: () => ({ id: "1", user }) });

  // The report keeps code and message, but only names the response field. The expected length of
  // 78 is that of this object as JSON text.
  const body = { code: 400, message: "ERROR_VALIDATION_FAILED", response: "mia@vendaro.test" };
  const address = "https://vendaro.test/api/x?oauth_token=t&targetUrl=u&page=2";
  const files: unknown[] = [];
  // A list that contains itself would make JSON.stringify throw. The report must show "[Circular]"
  // in its place.
  files.push(files);
  const extra = {
    taskId: "7",
    email: "",
    isDone: false,
    listId: null,
    newPassword: "p",
    cause: new TypeError("Broken"),
    files,
    paths: ["/users/self/pushDevices/t:1", "/chatWithMe/join/t?page=2", "/tasks/t"],
  };
  // A copy of the top level, to prove at the end that blanking newPassword and dropping listId
  // didn't change the caller's object.
  const before = { ...extra };

  const error = new ClientError(400, "Bad Request", body, address);
  expect(await captureReport(error, extra)).toEqual({
    error,
    user: { userId: "1", username: "Mia Larsen", email: user.email },
    extra: {
      appUserId: "1",
      storeState: { currentUser: user },
      errorDetails: {
        code: "CLIENT_ERROR",
        message: "Bad Request",
        url: "https://vendaro.test/api/x?oauth_token=&targetUrl=&page=2",
        params: {
          statusCode: 400,
          statusText: "Bad Request",
          body: {
            code: 400,
            message: "ERROR_VALIDATION_FAILED",
            kind: "object",
            length: 78,
            fields: ["code", "message", "response"],
          },
        },
      },
      taskId: "7",
      email: "",
      isDone: false,
      newPassword: "",
      cause: { name: "TypeError", message: "Broken" },
      files: ["[Circular]"],
      paths: ["/users/self/pushDevices/", "/chatWithMe/join/?page=2", "/tasks/t"],
    },
  });
  expect(extra).toEqual(before);
});

test.each([
  new UnsupportedContentTypeError("text/html", "<p>Hello Mia", 200),
  new BadEnvelopeError([{ name: "Mia" }]),
  new BadEnvelopeError({ code: "Mia", message: "Call Mia", response: { name: "Mia" } }),
])("an error report contains no texts from an invalid response", async (error) => {
  // Replaces the user of the previous test, whose first name is the very text that must not appear
  // below.
  setReportContext({ getCurrentUser: () => ({}) });
  const report = await captureReport(error);
  expect(report.extra).toMatchObject({ errorDetails: { code: error.code } });
  // Searches the error's own text as well as the extra data, since a message could also quote the
  // response.
  expect(`${String(report.error)} ${JSON.stringify(report.extra)}`).not.toContain("Mia");
});
