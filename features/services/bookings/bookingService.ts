/*
 * Sends booking requests to the API: making a booking, listing a client's own or a provider's
 * incoming ones, and changing the status of one by its id. Lists pass through readBookings, so
 * callers get shaped records, while the status changes return what apiClient gives. Making a
 * booking goes through submit, which also receives the price the client saw and a way to read the
 * current one.
 */
import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { number } from "core/api/records";
import { submit } from "core/submit/submit";
import type { BookableService } from "../serviceRecords";
import { servicesService } from "../servicesService";
import { type BookingRequest, type BookingStatus, type BookingsPage, readBookings } from "./bookingRecords";

interface BookingsQuery {
  limit?: number;
  status?: BookingStatus;
  /** Only bookings from this date on. */
  dateFrom?: string;
}

/** API client for bookings, for clients and providers. */
export const bookingService = {
  /** Books a service and reserves the price in the wallet. Returns the price. */
  async bookService(
    { id: serviceId, ownerId }: BookableService,
    request: BookingRequest,
    price: number,
  ): Promise<number> {
    // The kind names the provider and not the service, so bookings of two services by the same
    // provider share it.
    const { paidPrice } = await submit(`/services/${serviceId}/book`, request, {
      price,
      // Loads the service again to get the tariff's current price. If the tariff is gone, the
      // price the client saw is returned, so its absence does not look like a change of price.
      readPrice: async () => {
        const { tariffs } = await servicesService.getServiceById(serviceId);
        return tariffs.find(({ id }) => id === request.tariffId)?.price ?? price;
      },
      kind: `booking with ${ownerId}`,
      question: {
        title: "portal.serviceBooking.alerts.secondTitle",
        message: "portal.serviceBooking.alerts.second",
        yes: "portal.serviceBooking.cta.confirmPay",
      },
    });
    // Taken from the answer, not from the price argument.
    return number(paidPrice);
  },

  async getMyBookings(query: BookingsQuery = {}): Promise<BookingsPage> {
    return readBookings(await getJson("/bookings/my", query));
  },

  // Takes the same filters and returns the same page as getMyBookings; only the path differs.
  async getIncomingBookings(query: BookingsQuery = {}): Promise<BookingsPage> {
    return readBookings(await getJson("/bookings/incoming", query));
  },

  confirmBooking: (bookingId: number) => apiClient.put(`/bookings/${bookingId}/confirm`, {}),
  cancelBooking: (bookingId: number, reason: string) =>
    apiClient.put(`/bookings/${bookingId}/cancel`, { reason }),
  completeBooking: (bookingId: number) => apiClient.put(`/bookings/${bookingId}/complete`, {}),
  // Sends no body, unlike the other status changes.
  markNoShow: (bookingId: number) => apiClient.put(`/bookings/${bookingId}/no-show`),

  /** The booking in iCalendar format. */
  async exportBookingCalendarIcs(bookingId: number): Promise<string> {
    // The answer is plain text, so it is read with getText and not as JSON.
    return (await apiClient.getText(`/bookings/${bookingId}/calendar.ics`)).data;
  },
};
