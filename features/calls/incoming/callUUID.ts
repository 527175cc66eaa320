import type { Json } from "core/api/records";

const valid = /^[\da-f]{8}-[\da-f]{4}-[1-5][\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/i;

/** Returns the call's UUID, or a new one if it is invalid: the system's call screen accepts only UUIDs. */
export function findCallUUID({ callUUID, uuid }: Json): string {
  const given = String(callUUID || uuid || "").trim();
  return valid.test(given) ? given : createUUID();
}

function createUUID(): string {
  const digit = (bits = 4) => Math.floor(Math.random() * 2 ** bits);
  return "xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx".replace(/[xy]/g, (place) =>
    (place === "x" ? digit() : 8 + digit(2)).toString(16),
  );
}
