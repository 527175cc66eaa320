import { queryOptions } from "@tanstack/react-query";
import { log } from "core/log";
import { servicesKeys } from "../../servicesQueries";
import { servicesService } from "../../servicesService";

export const myServicesQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: servicesKeys.mine(userId),
    queryFn: async () => {
      try {
        return await servicesService.getMyServices();
      } catch (error) {
        log.failure("[MyServices] Failed to load services (expected if none/unauthorized):", error);
        throw error;
      }
    },
    staleTime: 0, // clients book and look meanwhile
  });
