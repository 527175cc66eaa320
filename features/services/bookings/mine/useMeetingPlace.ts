import { useNow } from "core/language/useFormat";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { servicesKeys } from "../../servicesQueries";
import { servicesService } from "../../servicesService";
import type { Booking } from "../bookingRecords";
import { isBookingPast } from "../bookingTimes";

/** Where a session takes place: its service tells, since the provider may have moved. In the web, once it is agreed. */
export function useMeetingPlace(booking: Booking): { address: string; link: string } {
  const { status, serviceId } = booking;
  const isOver = isBookingPast(booking, useNow()) || !["pending", "confirmed"].includes(status);
  const { data } = useRead({
    // Whoever has a confirmed booking reads more of the service than before.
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
