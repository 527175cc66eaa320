import { Refusal } from "../core/refusal";
import type { Settings } from "../settings";

/** Asks the language model that is set. What its own server says of a failure is not for the people here. */
export async function callModel(
  { assistantUrl, assistantKey }: Settings,
  path: string,
  body?: object,
  patience = 60_000,
): Promise<unknown> {
  try {
    const response = await fetch(assistantUrl + path, {
      method: body ? "POST" : "GET",
      headers: { Authorization: `Bearer ${assistantKey}`, "Content-Type": "application/json" },
      body: body && JSON.stringify(body),
      signal: AbortSignal.timeout(patience),
    });
    if (!response.ok) throw new Error(`status ${response.status}`);
    return await response.json();
  } catch (error) {
    console.error("The assistant's model doesn't answer:", (error as Error).message);
    throw new Refusal(502, "The assistant can't answer now. Please try again later.");
  }
}
