import { xhrRequest } from "./xhrRequest";

/** Replaces `XMLHttpRequest`, which Node lacks. The test calls all its events. */
class ScriptedXhr {
  static latest: ScriptedXhr;
  readonly upload = {};
  responseText = "";
  onreadystatechange = () => {};
  onload = () => {};
  readonly abort = jest.fn();

  constructor() {
    ScriptedXhr.latest = this;
  }
  open() {}
  send() {}
  receive(part: string) {
    this.responseText += part;
    this.onreadystatechange();
  }
}

const PATIENCE = 500;

test("times out only when the response stops progressing", async () => {
  jest.useFakeTimers();
  Object.assign(globalThis, { XMLHttpRequest: ScriptedXhr });
  const ask = () => {
    const request = { method: "GET", headers: {}, credentials: "omit" } as const;
    const answer = xhrRequest("http://localhost", request, PATIENCE);
    return { answer, xhr: ScriptedXhr.latest };
  };

  const slow = ask();
  for (const part of ["It takes", " its", " time"]) {
    jest.advanceTimersByTime(PATIENCE - 1);
    slow.xhr.receive(part);
  }
  slow.xhr.onload();
  expect(await (await slow.answer).text()).toBe("It takes its time");

  // The first response stops after a part, and the second never starts.
  for (const part of ["It takes", ""]) {
    const { answer, xhr } = ask();
    if (part) xhr.receive(part);
    jest.advanceTimersByTime(PATIENCE);
    await expect(answer).rejects.toThrow("does not answer");
    expect(xhr.abort).toHaveBeenCalled();
  }
});
