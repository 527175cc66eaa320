/*
 * Starts a small HTTP server in the test process and shares one `model` object with the caller:
 * the handler adds to `requests` and reads `status` anew for each answer, so a test can switch to
 * a failure between two calls.
 */
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";

interface Asked {
  /**
   * The whole Authorization header, scheme included; undefined if the request came without one.
   */
  key?: string;
  body: { model: string; messages: { role: string; content: string }[] };
}

/** A mock language model: records its requests, and answers "Hi" while `status` is 200. */
export function openLanguageModel() {
  const requests: Asked[] = [];
  // `close` may name `server` before its declaration, because the arrow function reads it only
  // when called.
  const model = { requests, status: 200, url: "", close: () => void server.close() };
  const server = createServer(async (request, response) => {
    // Chunks are joined as bytes before decoding, so a character of several bytes split between
    // two chunks stays whole.
    const chunks = await request.toArray();
    requests.push({ key: request.headers.authorization, body: JSON.parse(String(Buffer.concat(chunks))) });
    // The body is the same for every status: with `status` at 401 the code changes, but `choices`
    // and `error` are both still there.
    response
      .writeHead(model.status)
      .end('{"choices":[{"message":{"content":"Hi"}}],"error":{"message":"bad API key"}}');
  }).listen(0);
  // Port 0 lets the system pick a free port, so several models can run side by side; the real
  // number has to be read back from the server.
  model.url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/v1`;
  return model;
}
