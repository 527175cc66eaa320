import type { Contact } from "core/directory/contact";

/** Stands in for a missing picture. */
export function getInitial({ spiritualName, karmicName }: Partial<Contact>): string {
  const name = spiritualName?.trim() || karmicName?.trim() || "?";
  // Spread, as an emoji takes two places of a text.
  return [...name][0]?.toUpperCase() ?? "?";
}
