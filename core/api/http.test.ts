import { exchange } from "./http";

/** A line on which a form goes out in so many steps of a second. */
function takeSeconds(steps: number) {
  class SlowRequest {
    upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {};
    status = 200;
    responseText = "{}";
    onload = () => {};
    onabort = () => {};
    open() {}
    setRequestHeader() {}
    getAllResponseHeaders = () => "";
    abort = () => this.onabort();
    send() {
      for (let step = 1; step <= steps; step++)
        setTimeout(() => this.upload.onprogress?.({ loaded: step, total: steps }), step * 1000);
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

test.each([
  ["goes on as long as it gets ahead", 1500, { status: 200 }],
  ["ends when nothing moves", 900, { code: "ECONNABORTED" }],
])("a form on a poor line %s", async (_, timeout, outcome) => {
  takeSeconds(20);
  const request = {
    method: "POST",
    address: "https://a.example",
    headers: {},
    body: new FormData(),
    timeout,
  };
  const answer = exchange(request).catch((failure) => failure);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await answer).toMatchObject(outcome);
});
