import { choice, id, many, number, shape, text } from "core/api/records";
import { defaultTimeZone } from "core/language/wallTime";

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
  /** Local time in the service's timezone: 2027-01-31T18:00:00. */
  scheduledAt: string;
  clientNote?: string;
  source?: string;
  sourcePostId?: number;
  sourceChannelId?: number;
}

/** A client's booking of a service. */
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
  /** Local time in `timezone`: 2027-01-31T18:00:00. */
  scheduledAt: text,
  endAt: text,
  /** IANA timezone of the times. */
  timezone: (value) => text(value) || defaultTimeZone,
  durationMinutes: number,
  clientNote: text,
  /** In QMX, like the next two amounts. */
  pricePaid: number,
  platformFeeAmount: (value) => Math.max(0, number(value)),
  /** Amount that the provider receives. */
  providerNetAmount: number,
  /** 0 if there is no chat room. */
  chatRoomId: id,
});

export type BookingsPage = ReturnType<typeof readBookings>;
export const readBookings = shape({
  bookings: many(readBooking),
  total: number,
});
