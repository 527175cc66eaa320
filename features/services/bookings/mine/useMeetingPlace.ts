import { useNow } from "core/language/useFormat";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { servicesKeys } from "../../servicesQueries";
import { servicesService } from "../../servicesService";
import type { Booking } from "../bookingRecords";
import { isBookingPast } from "../bookingTimes";

/**
 * Address or link of a session, read from the service because the provider may have changed it. Links are only shown
 * for confirmed bookings.
 */
export function useMeetingPlace(booking: Booking): { address: string; link: string } {
  const { status, serviceId } = booking;
  const isOver = isBookingPast(booking, useNow()) || !["pending", "confirmed"].includes(status);
  const { data } = useRead({
    // The status is part of the key: clients with a confirmed booking get more of the service's fields.
    queryKey: [...servicesKeys.bookings(useUserId()), "place", serviceId, status],
    queryFn: () => servicesService.getServiceById(serviceId),
    enabled: serviceId > 0 && !isOver,
  });
  const isOffline = data?.channel === "offline";
  return {
    address: (isOffline && data.offlineAddress) || "",
    link: (status === "confirmed" && !isOffline && data?.channelLink) || "",
  };
}
