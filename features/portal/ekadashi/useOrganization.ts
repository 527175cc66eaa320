import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { ekadashiService } from "./ekadashiService";
import { findOrganization } from "./organizations";

/** The organisation with an id, and the one after it in the server's list. */
export function useOrganization(id: string) {
  const { data = [] } = useRead({
    queryKey: [useUserId(), "ekadashi organizations"],
    queryFn: ekadashiService.getOrganizations,
    networkMode: "always", // the service has an answer without a line too
  });
  return findOrganization(data, id);
}
