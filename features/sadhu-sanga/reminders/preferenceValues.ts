import { detectDeviceTimezone } from "core/language/wallTime";
import type { SadhuSangaPushPreference } from "features/channels";

/** A preference as the form shows it: hours may be empty for a moment, or no hours at all. */
export interface PreferenceValues extends Omit<SadhuSangaPushPreference, "startHour" | "endHour"> {
  startHour: string;
  endHour: string;
}

export const usualHours = { startHour: 8, endHour: 22 };

export const fillPreference = (preference: SadhuSangaPushPreference): PreferenceValues => ({
  ...preference,
  startHour: String(preference.startHour),
  endHour: String(preference.endHour),
  timezone: preference.timezone.trim() || detectDeviceTimezone(),
});

export const writePreference = (values: PreferenceValues): SadhuSangaPushPreference => ({
  ...values,
  startHour: clampHour(values.startHour, usualHours.startHour),
  endHour: clampHour(values.endHour, usualHours.endHour),
  timezone: values.timezone.trim() || detectDeviceTimezone(),
});

/** An empty field stands for the hour that it shows. */
export function clampHour(hour: string, usual: number): number {
  const value = hour.trim() ? Number(hour) : Number.NaN;
  return Number.isFinite(value) ? Math.min(Math.max(Math.trunc(value), 0), 23) : usual;
}

/** Chosen ones are taken out, others come last. */
export const toggle = (topics: string[], topic: string): string[] =>
  topics.includes(topic) ? topics.filter((one) => one !== topic) : [...topics, topic];
