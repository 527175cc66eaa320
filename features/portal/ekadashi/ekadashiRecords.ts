import { flag, type Json, number, text } from "core/api/records";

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
export const readOrganization = (organization: Json) => ({
  id: text(organization.id),
  name: text(organization.name),
  description: text(organization.description),
  /** Where the entry comes from. */
  source: text(organization.source),
  sourceUrl: text(organization.sourceUrl),
});

/** Where a calendar's data come from, or why there are none. */
export type EkadashiProviderDecision = NonNullable<ReturnType<typeof readDecision>>;
export const readDecision = (decision?: Json) =>
  decision && {
    /** "db_imported", "db_curated", "db_missing" or "fallback". */
    mode: text(decision.mode),
    reason: text(decision.reason),
  };

export type EkadashiCalendarEvent = ReturnType<typeof readEvent>;
export const readEvent = (event: Json) => ({
  eventId: text(event.eventId),
  /** A calendar day: "2027-01-05". */
  date: text(event.date),
  /** Of several on one day the lowest comes first. */
  priority: number(event.priority),
  title: text(event.title) || text(event.displayTitle),
  subtitle: text(event.subtitle) || text(event.displaySubtitle),
  /** "ekadashi", "mahadvadashi", "appearance" or "disappearance". */
  eventType: text(event.eventType),
  /** Gives it the colours of another type. */
  markerStyleKey: text(event.markerStyleKey),
  isEkadashi: flag(event.isEkadashi),
  isMahadvadashi: flag(event.isMahadvadashi),
  /** Moments, empty where they are not known. */
  fastStartAt: text(event.fastStartAt),
  paranaStartAt: text(event.paranaStartAt),
  paranaEndAt: text(event.paranaEndAt),
  notes: text(event.notes) || text(event.observanceNotes),
  providerDecision: readDecision(event.providerDecision),
});

/** When the server reminds a person, and of the fasts at which place. */
export type EkadashiPushPreference = ReturnType<typeof readPreference>;
export const readPreference = (preference: Json) => ({
  enabled: flag(preference.enabled),
  fastStartReminder: flag(preference.fastStartReminder),
  paranaReminder: flag(preference.paranaReminder),
  organizationId: text(preference.organizationId),
  city: text(preference.city),
  country: text(preference.country),
  timezone: text(preference.timezone),
  useQuietHours: flag(preference.useQuietHours),
  /** Whole hours, 0 to 23. */
  quietStartHour: number(preference.quietStartHour),
  quietEndHour: number(preference.quietEndHour),
});
