/*
 * Talks to the server about the calendar and keeps the organisation chosen on this device. Replies
 * pass through the readers of the records before they reach callers, so screens work with parsed
 * values and not raw JSON. Failures are treated differently by call: the organisation list falls
 * back to a built-in one, absent reminder settings become null, and other errors reach the caller.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { list, text } from "core/api/records";
import { log } from "core/log";
import { storedValue } from "core/storage/storedValue";
import {
  type CalendarPlace,
  type EkadashiCalendarMonth,
  type EkadashiImportStatus,
  type EkadashiOrganization,
  type EkadashiPushPreference,
  readDecision,
  readEvent,
  readOrganization,
  readPreference,
} from "./ekadashiRecords";
import { EKADASHI_DEFAULT_ORGANIZATION_ID, EKADASHI_FALLBACK_ORGANIZATIONS } from "./organizations";

/** The organisation shown on this device. Independent of the signed-in user. */
export const selectedOrganization = storedValue("ekadashi_selected_organization", {
  initial: EKADASHI_DEFAULT_ORGANIZATION_ID,
  // An empty id becomes the default both here and on writing, so a blank never counts as a choice.
  read: (id) => id || EKADASHI_DEFAULT_ORGANIZATION_ID,
  write: (id) => id || EKADASHI_DEFAULT_ORGANIZATION_ID,
});

/** Calendar of fasts and commemorations, computed by the server for an organisation and a place. */
export const ekadashiService = {
  async getOrganizations(): Promise<readonly EkadashiOrganization[]> {
    try {
      const data = await getJson("/ekadashi/organizations");
      // An empty array is still an answer and is passed on; the built-in list replaces only a
      // reply without an array.
      return Array.isArray(data.organizations)
        ? list(data.organizations, readOrganization)
        : EKADASHI_FALLBACK_ORGANIZATIONS;
    } catch (error) {
      log.failure("Failed to load ekadashi organizations, using fallback list:", error);
      return EKADASHI_FALLBACK_ORGANIZATIONS;
    }
  },

  /** `month` has the form "2027-01". */
  async getCalendar(query: CalendarPlace & { month: string }): Promise<EkadashiCalendarMonth> {
    const data = await getJson("/ekadashi/calendar", query);
    // When `events` yields no entries, the same reader is applied to `days`, so callers receive
    // one list whichever field the server filled.
    const events = list(data.events, readEvent);
    return {
      events: events.length > 0 ? events : list(data.days, readEvent),
      providerDecision: readDecision(data.providerDecision),
      place: text(data.place) || undefined,
    };
  },

  async getImportStatus(query: CalendarPlace): Promise<EkadashiImportStatus> {
    const data = await getJson("/ekadashi/import-status", query);
    return { status: text(data.status) };
  },

  /** Null if the user hasn't saved any yet. */
  async getPushPreference(): Promise<EkadashiPushPreference | null> {
    try {
      return readPreference(await getJson("/ekadashi/push-preferences"));
    } catch (error) {
      // Only a 404 means that nothing is saved. Other failures are rethrown, so that an outage
      // isn't mistaken for a user without settings.
      if (error instanceof ApiFailure && error.status === 404) return null;
      throw error;
    }
  },

  async updatePushPreference(preference: EkadashiPushPreference): Promise<EkadashiPushPreference> {
    // Returns the settings as the server answered, which callers should prefer to the ones they
    // sent.
    return readPreference((await apiClient.put("/ekadashi/push-preferences", preference)).data);
  },
};
