import type { EkadashiOrganization } from "./ekadashiRecords";
import builtIn from "./organizations.json";

/** Offered while the server's list can't be loaded. */
export const EKADASHI_FALLBACK_ORGANIZATIONS: readonly EkadashiOrganization[] = builtIn;

export const EKADASHI_DEFAULT_ORGANIZATION_ID = "iskcon";

export const resolveOrganizationOption = (id: string): EkadashiOrganization =>
  builtIn.find((organization) => organization.id === id) ?? (builtIn[0] as EkadashiOrganization);

/** Returns the selected organisation and the next one, to which the button switches. */
export function findOrganization(organizations: readonly EkadashiOrganization[], id: string) {
  const index = organizations.findIndex((organization) => organization.id === id);
  return {
    organization: organizations[index] ?? resolveOrganizationOption(id),
    next: organizations[(index + 1) % organizations.length] ?? resolveOrganizationOption(id),
  };
}
