/*
 * Turns calls about services, tariffs and schedules into HTTP requests and the replies into typed
 * records. Reads go through `getJson` and then a reader from `serviceRecords`, so callers get
 * normalised fields instead of raw JSON. Creating, publishing and pausing go through `submit`,
 * with an option that differs by call, while edits and deletions use `apiClient` directly and hand
 * back its result unread. Nothing is cached here: the query hooks keep the results, and a change
 * shows up in them after their keys are invalidated.
 */
import { apiClient } from "core/api/apiClient";
import { ifThere } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { list, text } from "core/api/records";
import { upload } from "core/files/upload";
import type { TraditionFilter } from "core/godMode/useTradition";
import { defaultTimeZone } from "core/language/wallTime";
import { submit } from "core/submit/submit";
import {
  type BookableService,
  readScheduleEntry,
  readService,
  readServices,
  readSlotDay,
  readTariff,
  readWeeklySchedule,
  type ServiceFilters,
  type ServiceRequest,
  type ServiceScheduleEntry,
  type ServiceSlotDay,
  type ServicesPage,
  type ServiceTariff,
  type ServiceWeeklySchedule,
  type TariffRequest,
} from "./serviceRecords";

/** API client for services, tariffs and schedules. */
export const servicesService = {
  async getServices({ isSelvara, ...filters }: ServiceFilters & TraditionFilter): Promise<ServicesPage> {
    // Drops empty filters, but keeps a 0 in the place parameters, as latitude 0 is the equator. `{
    // search: "", page: 1, nearLat: 0 }` becomes `{ page: 1, nearLat: 0 }`.
    const given = Object.entries(filters).filter(([name, value]) => isPlace(name) || value);
    // `isSelvara` is taken out of the filters beforehand because `false` would be dropped there as
    // empty. As text, "false" is sent, and undefined still means that the filter isn't set.
    const query = {
      ...Object.fromEntries(given),
      isSelvara: isSelvara === undefined ? undefined : String(isSelvara),
    };
    return readServices(await getJson("/services", query));
  },

  async getServiceById(serviceId: number): Promise<BookableService> {
    return readService(await getJson(`/services/${serviceId}`));
  },

  async getMyServices(): Promise<BookableService[]> {
    return list((await getJson("/services/my")).services, readService);
  },

  async createService(service: ServiceRequest): Promise<BookableService> {
    return readService(await submit("/services", service, { shownIn: "portal.myServices.headerTitle" }));
  },

  // Pass the complete request, not just the changed fields: whatever is left out gets cleared.
  updateService: (serviceId: number, service: ServiceRequest) =>
    apiClient.put(`/services/${serviceId}`, service),
  deleteService: (serviceId: number) => apiClient.delete(`/services/${serviceId}`),
  publishService: (serviceId: number) => submit(`/services/${serviceId}/publish`, {}, "no retry"),
  pauseService: (serviceId: number) => submit(`/services/${serviceId}/pause`, {}, "no retry"),

  /** Uploads a photo and returns its URL. */
  async uploadServicePhoto(uri: string): Promise<string> {
    return text((await upload("/services/upload", { uri }, { part: "photo" })).photoUrl);
  },

  async getTariffs(serviceId: number): Promise<ServiceTariff[]> {
    return list((await getJson(`/services/${serviceId}/tariffs`)).tariffs, readTariff);
  },

  // The request has no id. Take it from the returned tariff, as `updateTariff` and `deleteTariff`
  // need it.
  async addTariff(serviceId: number, tariff: TariffRequest): Promise<ServiceTariff> {
    return readTariff(await submit(`/services/${serviceId}/tariffs`, tariff, "no retry"));
  },

  // Addressed by the tariff's own id, without the service's. Both are plain numbers, so the
  // compiler won't notice a mix-up.
  updateTariff: (tariffId: number, tariff: TariffRequest) => apiClient.put(`/tariffs/${tariffId}`, tariff),
  deleteTariff: (tariffId: number) => apiClient.delete(`/tariffs/${tariffId}`),

  async getSchedules(serviceId: number): Promise<ServiceScheduleEntry[]> {
    return list((await getJson(`/services/${serviceId}/schedule`)).schedules, readScheduleEntry);
  },

  addSchedule: (serviceId: number, entry: Omit<ServiceScheduleEntry, "id">) =>
    submit(`/services/${serviceId}/schedule`, entry, "ask"),
  // Takes the id of the schedule entry, not of the service.
  deleteSchedule: (entryId: number) => apiClient.delete(`/schedule/${entryId}`),

  /** Null until the provider has saved a schedule. */
  async getServiceSchedule(serviceId: number): Promise<ServiceWeeklySchedule | null> {
    const data = await ifThere(getJson(`/services/${serviceId}/schedule/weekly`));
    // A reply without `weeklySlots` counts as no schedule too. `readWeeklySchedule` would default
    // it to an empty object, which looks like a saved schedule with no days.
    return data?.weeklySlots ? readWeeklySchedule(data) : null;
  },

  // Replaces the weekly schedule as read by `getServiceSchedule`. Window fields that the app
  // doesn't know survive the round trip, because `readDay` copies them.
  updateServiceSchedule: (serviceId: number, schedule: ServiceWeeklySchedule) =>
    apiClient.put(`/services/${serviceId}/schedule/weekly`, { serviceId, ...schedule }),

  /** Free times for a range of dates, with their timezone. */
  async getSlotsForRange(
    serviceId: number,
    dateFrom: string,
    dateTo: string,
  ): Promise<{ days: ServiceSlotDay[]; timezone: string }> {
    const data = await getJson(`/services/${serviceId}/slots`, { dateFrom, dateTo });
    // The slots' start times are local to this timezone, so the two belong together. An empty
    // timezone falls back to the same default as in `readService`.
    return { days: list(data.days, readSlotDay), timezone: text(data.timezone) || defaultTimeZone };
  },
};

/** For these parameters, 0 is a valid value. */
const isPlace = (name: string) => ["nearLat", "nearLng", "radiusKm"].includes(name);
