import { readLeadingNumber } from "core/leadingNumber";
import { log } from "core/log";
import type { Push } from "platform/pushes.types";

export type PushPayload = Push;

/** What a push tells the app: its `type`, ids and names. Senders write the same thing as a number or as a text. */
export type PushData = Readonly<Record<string, unknown>>;

/** Some senders pack a push's `params` into a JSON text. */
export function safeParseParams(params: unknown): PushData {
  const value = typeof params === "string" ? readJson(params) : params;
  return typeof value === "object" && value !== null && !Array.isArray(value) ? (value as PushData) : {};
}

function readJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The first of the candidates that is an id. */
export function parseNumericId(...candidates: unknown[]): number | undefined {
  return candidates.map(readLeadingNumber).find((id) => id > 0);
}

export function logPushTelemetry(event: string, details: object = {}): void {
  log.info(`[PushTelemetry] ${event} ${JSON.stringify(details)}`);
}
