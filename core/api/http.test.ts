/*
 * Checks that `exchange` gives up on a slow transfer only after a pause without progress, however
 * long the whole takes. A fake XMLHttpRequest and a mocked `putFile` report progress by timers,
 * and fake timers let minutes pass at once. Each test moves the clock beyond the end of the
 * transfer and then compares the answer or the error.
 */
import * as platform from "platform/putFile";
import { exchange } from "./http";

/** Fake connection that transfers a form in the given number of steps, one per second. */
function takeSeconds(steps: number) {
  class SlowRequest {
    upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {};
    onprogress = () => {};
    status = 200;
    responseText = "{}";
    onload = () => {};
    onabort = () => {};
    open() {}
    setRequestHeader() {}
    getAllResponseHeaders = () => "";
    abort = () => this.onabort();
    send(form?: FormData) {
      // A form reports through `upload.onprogress`, a long answer through `onprogress`; `exchange`
      // restarts its timer for both.
      const tick = (step: number) =>
        form ? this.upload.onprogress?.({ loaded: step, total: steps }) : this.onprogress();
      for (let step = 1; step <= steps; step++) setTimeout(tick, step * 1000, step);
      setTimeout(() => this.onload(), steps * 1000 + 500);
    }
  }
  globalThis.XMLHttpRequest = SlowRequest as unknown as typeof XMLHttpRequest;
}

const original = globalThis.XMLHttpRequest;
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  globalThis.XMLHttpRequest = original;
});

// Steps come every 1000 ms: a timeout of 1500 ms is restarted before it runs out, one of 900 ms
// ends before the first step.
test.each([
  ["form", "continues while it makes progress", 1500, { status: 200 }],
  ["form", "times out without progress", 900, { code: "ECONNABORTED" }],
  ["book", "continues while it makes progress", 1500, { status: 200 }],
  ["book", "times out without progress", 900, { code: "ECONNABORTED" }],
])("on a poor connection a %s %s", async (what, _, timeout, outcome) => {
  takeSeconds(20);
  const content = what === "form" ? { body: new FormData() } : { isAnswerLong: true };
  const request = { method: "POST", address: "https://a.example", headers: {}, timeout, ...content };
  // Caught before the clock moves, so that a rejection during the advance is handled and can be
  // compared as a value.
  const answer = exchange(request).catch((failure) => failure);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await answer).toMatchObject(outcome);
});

test.each([
  ["continues while it makes progress", 10, { status: 201 }],
  ["times out after minutes without progress", 0, { code: "ECONNABORTED" }],
])("a video upload of ten minutes %s", async (_, steps, outcome) => {
  jest.spyOn(platform, "putFile").mockImplementation(async (_uri, _address, { onProgress }) => {
    for (let step = 1; step <= 10; step++) {
      await new Promise((resolve) => setTimeout(resolve, 60_000));
      if (step <= steps) onProgress?.(step / 10);
    }
    return 201;
  });
  // Without a `timeout` here the three minutes for uploads apply: a report each minute restarts
  // them, but with 0 steps they run out before the 201.
  const request = { method: "PUT", address: "https://a.example", headers: {}, file: "file:///film.mp4" };
  const answer = exchange(request).catch((failure) => failure);
  await jest.advanceTimersByTimeAsync(11 * 60_000);
  expect(await answer).toMatchObject(outcome);
});
