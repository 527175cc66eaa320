import { detectDeviceTimezone } from "core/language/wallTime";
import type { Fault } from "core/ui/FormField";
import type { SadhuSangaPushPreference } from "features/channels";

/** Form values. Hours are texts, because they can be empty or invalid while typing. */
export interface PreferenceValues extends Omit<SadhuSangaPushPreference, "startHour" | "endHour"> {
  startHour: string;
  endHour: string;
}

export const defaultHours = { startHour: 8, endHour: 22 };

export const fillPreference = (preference: SadhuSangaPushPreference): PreferenceValues => ({
  ...preference,
  startHour: String(preference.startHour),
  endHour: String(preference.endHour),
  timezone: preference.timezone.trim() || detectDeviceTimezone(),
});

export const writePreference = (values: PreferenceValues): SadhuSangaPushPreference => ({
  ...values,
  startHour: clampHour(values.startHour, defaultHours.startHour),
  endHour: clampHour(values.endHour, defaultHours.endHour),
  timezone: values.timezone.trim() || detectDeviceTimezone(),
});

/** "9:00" is 9. */
const withoutMinutes = (hour: string) => hour.trim().replace(/[:.]00$/, "");

export function findHourFault({
  startHour,
  endHour,
}: Pick<PreferenceValues, "startHour" | "endHour">): Fault<PreferenceValues> | undefined {
  const isHour = (typed: string) => /^\d{0,2}$/.test(withoutMinutes(typed));
  if (isHour(startHour) && isHour(endHour)) return undefined;
  const field = isHour(startHour) ? "endHour" : "startHour";
  return { field, text: "portal.sadhuSangaSmartPush.alerts.hourInvalid" };
}

/** An empty field counts as the default, which it shows as a placeholder. */
export function clampHour(hour: string, fallback: number): number {
  const value = hour.trim() ? Number(withoutMinutes(hour)) : Number.NaN;
  return Number.isFinite(value) ? Math.min(Math.max(Math.trunc(value), 0), 23) : fallback;
}

/** Removes the topic if it is selected, else appends it. */
export const toggle = (topics: string[], topic: string): string[] =>
  topics.includes(topic) ? topics.filter((one) => one !== topic) : [...topics, topic];
