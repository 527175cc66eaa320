/*
 * Describes the query for a user's own services, cached under a key built from the user id.
 */
import { queryOptions } from "@tanstack/react-query";
import { servicesKeys } from "../../servicesQueries";
import { servicesService } from "../../servicesService";

export const myServicesQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: servicesKeys.mine(userId),
    queryFn: servicesService.getMyServices,
    staleTime: 0, // clients change bookings and view counts
  });
