import { sendXhrRequest } from "./xhrRequest";

/** Replaces `XMLHttpRequest`, which Node lacks. The test calls all its events. */
class MockXhr {
  static latest: MockXhr;
  readonly upload = {};
  responseText = "";
  onreadystatechange = () => {};
  onload = () => {};
  readonly abort = jest.fn();

  constructor() {
    MockXhr.latest = this;
  }
  open() {}
  send() {}
  receive(part: string) {
    this.responseText += part;
    this.onreadystatechange();
  }
}

const STALL_TIMEOUT_MS = 500;

test("ends a request with a timeout only when its response makes no progress", async () => {
  jest.useFakeTimers();
  Object.assign(globalThis, { XMLHttpRequest: MockXhr });
  const ask = () => {
    const request = { method: "GET", headers: {}, credentials: "omit" } as const;
    const response = sendXhrRequest("http://localhost", request, STALL_TIMEOUT_MS);
    return { answer: response, xhr: MockXhr.latest };
  };

  const slow = ask();
  for (const part of ["It takes", " its", " time"]) {
    jest.advanceTimersByTime(STALL_TIMEOUT_MS - 1);
    slow.xhr.receive(part);
  }
  slow.xhr.onload();
  expect(await (await slow.answer).text()).toBe("It takes its time");

  // The first response stops after a part, and the second never starts.
  for (const part of ["It takes", ""]) {
    const { answer: response, xhr } = ask();
    if (part) xhr.receive(part);
    jest.advanceTimersByTime(STALL_TIMEOUT_MS);
    await expect(response).rejects.toThrow("does not answer");
    expect(xhr.abort).toHaveBeenCalled();
  }
});
