/*
 * Supplies the lowest place layer for useChoices and the complete place for the widget's month.
 * The organisation is the only part that can be changed here, and it goes to the stored value.
 */
import { detectDeviceTimezone } from "core/language/wallTime";
import { useStoredValue } from "core/query/useStoredValue";
import { useUser } from "core/session/UserProvider";
import { useState } from "react";
import type { CalendarPlace } from "./ekadashiRecords";
import { selectedOrganization } from "./ekadashiService";
import { EKADASHI_DEFAULT_ORGANIZATION_ID } from "./organizations";

/** Default place from the profile and the device, and the organisation selected on this device. */
export function useOwnPlace() {
  const { user } = useUser();
  // Passed as an initialiser, so the zone is detected once per mount and stays the same between
  // renders.
  const [timezone] = useState(detectDeviceTimezone);
  const [organizationId = EKADASHI_DEFAULT_ORGANIZATION_ID, change] = useStoredValue(selectedOrganization);
  const place: CalendarPlace = { organizationId, city: user?.city ?? "", country: "", timezone };
  return { place, chooseOrganization: (id: string) => change(() => id) };
}
