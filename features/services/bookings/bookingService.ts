import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { payOnce } from "core/api/payOnce";
import { confirmSecond } from "core/api/postOnce";
import {
  type Booking,
  type BookingRequest,
  type BookingStatus,
  type BookingsPage,
  readBooking,
  readBookings,
} from "./bookingRecords";

interface BookingsQuery {
  limit?: number;
  status?: BookingStatus;
  /** Only those from this day on. */
  dateFrom?: string;
  /** The id of the last booking that is known. */
  after?: number;
}

/** Reserved hours, for clients and for those who offer them. */
export const bookingService = {
  /** Sets the price aside at once. */
  async bookService(serviceId: number, request: BookingRequest, price: number): Promise<Booking> {
    return readBooking(await payOnce(`/services/${serviceId}/book`, request, price));
  },

  /** Asks first when another booking of the service got no answer. */
  confirmRequest: (serviceId: number, request: BookingRequest) =>
    confirmSecond(`/services/${serviceId}/book`, request, () => true, {
      title: "portal.serviceBooking.alerts.secondTitle",
      message: "portal.serviceBooking.alerts.second",
      yes: "portal.serviceBooking.cta.confirmPay",
    }),

  async getMyBookings(query: BookingsQuery = {}): Promise<BookingsPage> {
    return readBookings(await getJson("/bookings/my", query));
  },

  async getIncomingBookings(query: BookingsQuery = {}): Promise<BookingsPage> {
    return readBookings(await getJson("/bookings/incoming", query));
  },

  confirmBooking: (bookingId: number) => apiClient.put(`/bookings/${bookingId}/confirm`, {}),
  cancelBooking: (bookingId: number, reason: string) =>
    apiClient.put(`/bookings/${bookingId}/cancel`, { reason }),
  completeBooking: (bookingId: number) => apiClient.put(`/bookings/${bookingId}/complete`, {}),
  markNoShow: (bookingId: number) => apiClient.put(`/bookings/${bookingId}/no-show`),

  /** The booking as calendars read it. */
  async exportBookingCalendarIcs(bookingId: number): Promise<string> {
    return (await apiClient.getText(`/bookings/${bookingId}/calendar.ics`)).data;
  },
};
