import { choice, id, many, number, shape, text } from "core/api/records";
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
export const readBooking = shape({
  id,
  serviceId: id,
  service: (_, { service }) => ({
    title: text(service?.title),
    coverImageUrl: text(service?.coverImageUrl),
    channel: text(service?.channel),
    owner: { karmicName: text(service?.owner?.karmicName) },
  }),
  tariff: shape({ name: text }),
  clientId: id,
  client: shape({
    karmicName: text,
    spiritualName: text,
    avatar: text,
  }),
  status: choice(bookingStatuses, "pending"),
  /** What the service's own clock shows then: 2027-01-31T18:00:00 */
  scheduledAt: text,
  endAt: text,
  /** The zone of that clock. */
  timezone: (value) => text(value) || usualZone,
  durationMinutes: number,
  clientNote: text,
  /** In QMX, as the two below. */
  pricePaid: number,
  platformFeeAmount: (value) => Math.max(0, number(value)),
  /** What the provider gets. */
  providerNetAmount: number,
  /** 0 when there is no room to talk in. */
  chatRoomId: id,
});

export type BookingsPage = ReturnType<typeof readBookings>;
export const readBookings = shape({
  bookings: many(readBooking),
  total: number,
});
