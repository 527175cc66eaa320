const hour = 3_600_000;

export const presets = ["plus1h", "plus3h", "tomorrow0900", "tomorrow1800"] as const;

/** Converts a preset such as "tomorrow at nine" to a date, in the author's local time. */
export function buildPresetDate(preset: (typeof presets)[number], now = Date.now()): string {
  if (preset === "plus1h") return new Date(now + hour).toISOString();
  if (preset === "plus3h") return new Date(now + 3 * hour).toISOString();
  const day = new Date(now);
  day.setDate(day.getDate() + 1);
  day.setHours(preset === "tomorrow0900" ? 9 : 18, 0, 0, 0);
  return day.toISOString();
}
