import { flag, number, optional, shape, text } from "core/api/records";

export interface EkadashiCalendarMonth {
  events: EkadashiCalendarEvent[];
  providerDecision?: EkadashiProviderDecision;
  /** Whose sunrise the days follow, as the server calls it. */
  place?: string;
}

/** For whom the days are computed. */
export interface CalendarPlace {
  organizationId: string;
  city: string;
  country: string;
  /** As the device names it: "Europe/Moscow". */
  timezone: string;
}

export interface EkadashiImportStatus {
  /** "queued", "running", "published" or "failed". */
  status: string;
}

/** A community whose calendar can be shown. */
export type EkadashiOrganization = ReturnType<typeof readOrganization>;
export const readOrganization = shape({
  id: text,
  name: text,
  description: text,
  /** Where the entry comes from. */
  source: text,
  sourceUrl: text,
});

/** Where a calendar's data come from, or why there are none. */
export type EkadashiProviderDecision = NonNullable<ReturnType<typeof readDecision>>;
export const readDecision = optional(
  shape({
    /** "db_imported", "db_curated", "db_missing" or "fallback". */
    mode: text,
    reason: text,
  }),
);

export type EkadashiCalendarEvent = ReturnType<typeof readEvent>;
export const readEvent = shape({
  eventId: text,
  /** A calendar day: "2027-01-05". */
  date: text,
  /** Of several on one day the lowest comes first. */
  priority: number,
  title: (_, { title, displayTitle }) => text(title) || text(displayTitle),
  subtitle: (_, { subtitle, displaySubtitle }) => text(subtitle) || text(displaySubtitle),
  /** "ekadashi", "mahadvadashi", "appearance" or "disappearance". */
  eventType: text,
  /** Gives it the colours of another type. */
  markerStyleKey: text,
  isEkadashi: flag,
  isMahadvadashi: flag,
  /** Moments, empty where they are not known. */
  fastStartAt: text,
  paranaStartAt: text,
  paranaEndAt: text,
  notes: (_, { notes, observanceNotes }) => text(notes) || text(observanceNotes),
  providerDecision: readDecision,
});

/** When the server reminds a person, and of the fasts at which place. */
export type EkadashiPushPreference = ReturnType<typeof readPreference>;
export const readPreference = shape({
  enabled: flag,
  fastStartReminder: flag,
  paranaReminder: flag,
  organizationId: text,
  city: text,
  country: text,
  timezone: text,
  useQuietHours: flag,
  /** Whole hours, 0 to 23. */
  quietStartHour: number,
  quietEndHour: number,
});
