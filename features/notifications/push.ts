import { readLeadingNumber } from "core/leadingNumber";
import { log } from "core/log";
import type { Push } from "platform/pushes.types";

export type PushPayload = Push;

/** Data of a push: its `type`, ids and names. Senders write ids as numbers or as texts. */
export type PushData = Readonly<Record<string, unknown>>;

/** Parses a push's `params`, which some senders encode as JSON. */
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

/** Returns the first candidate that is an id. */
export function parseNumericId(...candidates: unknown[]): number | undefined {
  return candidates.map(readLeadingNumber).find((id) => id > 0);
}

export function logPushTelemetry(event: string, details: object = {}): void {
  log.info(`[PushTelemetry] ${event} ${JSON.stringify(details)}`);
}
