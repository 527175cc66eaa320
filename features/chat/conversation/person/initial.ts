import type { Contact } from "core/directory/contact";

/** Returns the initial shown in place of a missing picture. */
export function getInitial({ spiritualName, karmicName }: Partial<Contact>): string {
  const name = spiritualName?.trim() || karmicName?.trim() || "?";
  // Spread into code points, as an emoji takes two UTF-16 units.
  return [...name][0]?.toUpperCase() ?? "?";
}
