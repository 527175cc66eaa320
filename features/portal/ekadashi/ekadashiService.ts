import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { flag, type Json, list, number, text } from "core/api/records";
import { log } from "core/log";
import { storedValue } from "core/storage/storedValue";
import type {
  CalendarPlace,
  EkadashiCalendarEvent,
  EkadashiCalendarMonth,
  EkadashiImportStatus,
  EkadashiOrganization,
  EkadashiProviderDecision,
  EkadashiPushPreference,
} from "./ekadashiRecords";
import { EKADASHI_DEFAULT_ORGANIZATION_ID, EKADASHI_FALLBACK_ORGANIZATIONS } from "./organizations";

/** Whose calendar this device shows, whoever is signed in. */
export const selectedOrganization = storedValue("ekadashi_selected_organization", {
  initial: EKADASHI_DEFAULT_ORGANIZATION_ID,
  read: (id) => id || EKADASHI_DEFAULT_ORGANIZATION_ID,
  write: (id) => id || EKADASHI_DEFAULT_ORGANIZATION_ID,
});

/** Fasts and commemorations as an organisation keeps them, computed by the server for a place. */
export const ekadashiService = {
  async getOrganizations(): Promise<readonly EkadashiOrganization[]> {
    try {
      const { data } = await apiClient.get("/ekadashi/organizations");
      return Array.isArray(data.organizations)
        ? list(data.organizations, readOrganization)
        : EKADASHI_FALLBACK_ORGANIZATIONS;
    } catch (error) {
      log.failure("Failed to load ekadashi organizations, using fallback list:", error);
      return EKADASHI_FALLBACK_ORGANIZATIONS;
    }
  },

  /** The month is written "2027-01". */
  async getCalendar(query: CalendarPlace & { month: string }): Promise<EkadashiCalendarMonth> {
    const { data } = await apiClient.get("/ekadashi/calendar", { query: { ...query } });
    const events = list(data.events, readEvent);
    return {
      events: events.length > 0 ? events : list(data.days, readEvent),
      providerDecision: readDecision(data.providerDecision),
      place: text(data.place) || undefined,
    };
  },

  async getImportStatus(query: CalendarPlace): Promise<EkadashiImportStatus> {
    const { data } = await apiClient.get("/ekadashi/import-status", { query: { ...query } });
    return { status: text(data.status) };
  },

  /** Null while the person has saved none. */
  async getPushPreference(): Promise<EkadashiPushPreference | null> {
    try {
      return readPreference((await apiClient.get("/ekadashi/push-preferences")).data);
    } catch (error) {
      if (error instanceof ApiFailure && error.status === 404) return null;
      throw error;
    }
  },

  async updatePushPreference(preference: EkadashiPushPreference): Promise<EkadashiPushPreference> {
    return readPreference((await apiClient.put("/ekadashi/push-preferences", preference)).data);
  },
};

const readOrganization = (organization: Json): EkadashiOrganization => ({
  id: text(organization.id),
  name: text(organization.name),
  description: text(organization.description),
  source: text(organization.source),
  sourceUrl: text(organization.sourceUrl),
});

const readEvent = (event: Json): EkadashiCalendarEvent => ({
  eventId: text(event.eventId),
  date: text(event.date),
  priority: number(event.priority),
  title: text(event.title) || text(event.displayTitle),
  subtitle: text(event.subtitle) || text(event.displaySubtitle),
  eventType: text(event.eventType),
  markerStyleKey: text(event.markerStyleKey),
  isEkadashi: flag(event.isEkadashi),
  isMahadvadashi: flag(event.isMahadvadashi),
  fastStartAt: text(event.fastStartAt),
  paranaStartAt: text(event.paranaStartAt),
  paranaEndAt: text(event.paranaEndAt),
  notes: text(event.notes) || text(event.observanceNotes),
  providerDecision: readDecision(event.providerDecision),
});

const readDecision = (decision?: Json): EkadashiProviderDecision | undefined =>
  decision && { mode: text(decision.mode), reason: text(decision.reason) };

const readPreference = (preference: Json): EkadashiPushPreference => ({
  enabled: flag(preference.enabled),
  fastStartReminder: flag(preference.fastStartReminder),
  paranaReminder: flag(preference.paranaReminder),
  organizationId: text(preference.organizationId),
  city: text(preference.city),
  country: text(preference.country),
  timezone: text(preference.timezone),
  useQuietHours: flag(preference.useQuietHours),
  quietStartHour: number(preference.quietStartHour),
  quietEndHour: number(preference.quietEndHour),
});
