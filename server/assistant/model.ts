/*
 * Sends one request to the model service and returns its JSON unparsed by type, so callers have to
 * check the shape.
 */
import { Refusal } from "../core/refusal";
import type { Settings } from "../settings";

/** Calls the configured language model. Its error messages are only logged, never shown to users. */
export async function callModel(
  { assistantUrl, assistantKey }: Settings,
  path: string,
  body?: object,
  timeout = 60_000,
): Promise<unknown> {
  try {
    const response = await fetch(assistantUrl + path, {
      method: body ? "POST" : "GET",
      headers: { Authorization: `Bearer ${assistantKey}`, "Content-Type": "application/json" },
      body: body && JSON.stringify(body),
      signal: AbortSignal.timeout(timeout),
    });
    // `fetch` resolves for error statuses too, so only this throw brings them to the catch below.
    if (!response.ok) throw new Error(`status ${response.status}`);
    // Without `await`, a body that isn't JSON would fail outside this try.
    return await response.json();
  } catch (error) {
    console.error("The language model failed:", (error as Error).message);
    throw new Refusal(502, "The assistant can't answer now. Please try again later.");
  }
}
