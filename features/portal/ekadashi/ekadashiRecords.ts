/** A community whose calendar can be shown. */
export interface EkadashiOrganization {
  id: string;
  name: string;
  description: string;
  /** Where the entry comes from. */
  source: string;
  sourceUrl: string;
}

/** Where a calendar's data come from, or why there are none. */
export interface EkadashiProviderDecision {
  /** "db_imported", "db_curated", "db_missing" or "fallback". */
  mode: string;
  reason: string;
}

export interface EkadashiCalendarEvent {
  eventId: string;
  /** A calendar day: "2027-01-05". */
  date: string;
  /** Of several on one day the lowest comes first. */
  priority: number;
  title: string;
  subtitle: string;
  /** "ekadashi", "mahadvadashi", "appearance" or "disappearance". */
  eventType: string;
  /** Gives it the colours of another type. */
  markerStyleKey: string;
  isEkadashi: boolean;
  isMahadvadashi: boolean;
  /** Moments, empty where they are not known. */
  fastStartAt: string;
  paranaStartAt: string;
  paranaEndAt: string;
  notes: string;
  providerDecision?: EkadashiProviderDecision;
}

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

/** When the server reminds a person, and of the fasts at which place. */
export interface EkadashiPushPreference extends CalendarPlace {
  enabled: boolean;
  fastStartReminder: boolean;
  paranaReminder: boolean;
  useQuietHours: boolean;
  /** Whole hours, 0 to 23. */
  quietStartHour: number;
  quietEndHour: number;
}
