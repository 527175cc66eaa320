import { flag, number, optional, shape, text } from "core/api/records";

export interface EkadashiCalendarMonth {
  events: EkadashiCalendarEvent[];
  providerDecision?: EkadashiProviderDecision;
  /** Name of the city whose sunrise the days are based on. */
  place?: string;
}

/** What the days are computed for. */
export interface CalendarPlace {
  organizationId: string;
  city: string;
  country: string;
  /** IANA name: "Europe/Moscow". */
  timezone: string;
}

export interface EkadashiImportStatus {
  /** "queued", "running", "published" or "failed". */
  status: string;
}

/** An organisation whose calendar can be shown. */
export type EkadashiOrganization = ReturnType<typeof readOrganization>;
export const readOrganization = shape({
  id: text,
  name: text,
  description: text,
  /** Where the entry comes from. */
  source: text,
  sourceUrl: text,
});

/** Where the calendar's data come from, or why there are none. */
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
  /** Sort order within a day, lowest first. */
  priority: number,
  title: (_, { title, displayTitle }) => text(title) || text(displayTitle),
  subtitle: (_, { subtitle, displaySubtitle }) => text(subtitle) || text(displaySubtitle),
  /** "ekadashi", "mahadvadashi", "appearance" or "disappearance". */
  eventType: text,
  /** Shows the event in the colours of this type instead of its own. */
  markerStyleKey: text,
  isEkadashi: flag,
  isMahadvadashi: flag,
  /** ISO timestamps, empty if unknown. */
  fastStartAt: text,
  paranaStartAt: text,
  paranaEndAt: text,
  notes: (_, { notes, observanceNotes }) => text(notes) || text(observanceNotes),
  providerDecision: readDecision,
});

/** When the server sends reminders, and for which place. */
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
