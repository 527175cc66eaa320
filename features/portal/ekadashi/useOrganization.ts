import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { ekadashiService } from "./ekadashiService";
import { findOrganization } from "./organizations";

/** Returns the organisation with this id and the next one in the server's list. */
export function useOrganization(id: string) {
  const { data = [] } = useRead({
    queryKey: [useUserId(), "ekadashi organizations"],
    queryFn: ekadashiService.getOrganizations,
    networkMode: "always", // the service has a fallback while offline
  });
  return findOrganization(data, id);
}
