import { id, type Json, list, number, oneOf, text } from "core/api/records";
import { usualZone } from "core/language/wallTime";

const bookingStatuses = ["pending", "confirmed", "cancelled", "completed", "no_show"] as const;
export type BookingStatus = (typeof bookingStatuses)[number];

export const STATUS_COLORS: Record<BookingStatus, string> = {
  pending: "#FFA500",
  confirmed: "#4CAF50",
  cancelled: "#F44336",
  completed: "#2196F3",
  no_show: "#9E9E9E",
};

export interface BookingRequest {
  tariffId: number;
  /** 2027-01-31T18:00:00, on the service's own clock. */
  scheduledAt: string;
  clientNote?: string;
  source?: string;
  sourcePostId?: number;
  sourceChannelId?: number;
}

/** An hour that a client has reserved. */
export type Booking = ReturnType<typeof readBooking>;
export const readBooking = (booking: Json) => ({
  id: id(booking.id),
  serviceId: id(booking.serviceId),
  service: {
    title: text(booking.service?.title),
    coverImageUrl: text(booking.service?.coverImageUrl),
    channel: text(booking.service?.channel),
    owner: { karmicName: text(booking.service?.owner?.karmicName) },
  },
  tariff: { name: text(booking.tariff?.name) },
  clientId: id(booking.clientId),
  client: {
    karmicName: text(booking.client?.karmicName),
    spiritualName: text(booking.client?.spiritualName),
    avatar: text(booking.client?.avatar),
  },
  status: oneOf(booking.status, bookingStatuses) ?? "pending",
  /** What the service's own clock shows then: 2027-01-31T18:00:00 */
  scheduledAt: text(booking.scheduledAt),
  endAt: text(booking.endAt),
  /** The zone of that clock. */
  timezone: text(booking.timezone) || usualZone,
  durationMinutes: number(booking.durationMinutes),
  clientNote: text(booking.clientNote),
  /** In QMX, as the two below. */
  pricePaid: number(booking.pricePaid),
  platformFeeAmount: Math.max(0, number(booking.platformFeeAmount)),
  /** What the provider gets. */
  providerNetAmount: number(booking.providerNetAmount),
  /** 0 when there is no room to talk in. */
  chatRoomId: id(booking.chatRoomId),
});

export type BookingsPage = ReturnType<typeof readBookings>;
export const readBookings = ({ bookings, total }: Json) => ({
  bookings: list(bookings, readBooking),
  total: number(total),
});
