import { useQueryClient } from "@tanstack/react-query";
import { geoLocationService } from "core/location/geoLocationService";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { useEffect, useState } from "react";
import type { CalendarPlace, EkadashiPushPreference } from "../ekadashiRecords";
import { ekadashiService } from "../ekadashiService";
import { useOwnPlace } from "../useOwnPlace";

type Switches = Pick<EkadashiPushPreference, "enabled" | "fastStartReminder" | "paranaReminder">;

/**
 * Place and reminder settings of the calendar screen. Unsaved changes override what is saved on the server, which
 * overrides the defaults from the profile and the device.
 */
export function useChoices() {
  const cache = useQueryClient();
  const queryKey = [useUserId(), "ekadashi reminders"];
  const { place: ownPlace, chooseOrganization } = useOwnPlace();
  const [place, setPlace] = useState<Partial<CalendarPlace>>({});
  const [switches, setSwitches] = useState<Partial<Switches>>({});
  const { data: saved } = useRead({ queryKey, queryFn: ekadashiService.getPushPreference, staleTime: 0 });
  const layOver = (stored?: EkadashiPushPreference | null) => ({
    ...defaults,
    ...ownPlace,
    ...dropBlanks(stored),
    ...place,
    ...switches,
  });
  const preference = layOver(saved);

  // The widget shows the same organisation, also if it was saved on another device.
  const organizationId = place.organizationId || saved?.organizationId;
  useEffect(() => {
    if (organizationId) chooseOrganization(organizationId);
  }, [organizationId, chooseOrganization]);

  const changePlace = (changes: Partial<CalendarPlace>) => setPlace((now) => ({ ...now, ...changes }));
  const save = async (changes: Partial<CalendarPlace> = {}) => {
    // Reads first: other settings may have been changed on another device.
    const stored = await ekadashiService.getPushPreference();
    const answer = await ekadashiService.updatePushPreference({ ...layOver(stored), ...changes });
    cache.setQueryData(queryKey, answer);
    setSwitches((now) => (now === switches ? {} : now));
  };

  return {
    preference,
    changePlace,
    save,
    changeSwitches: (changes: Partial<Switches>) => setSwitches((now) => ({ ...now, ...changes })),
    /** Drops unsaved changes. */
    resetSwitches: () => setSwitches({}),
    /** Switches to the device's current position. */
    async moveHere() {
      const found = await geoLocationService.detectLocation();
      if (!found.city && !found.country) throw new Error("The position has no place name");
      const here = { city: found.city || preference.city, country: found.country || preference.country };
      changePlace(here);
      // If the saved settings are unknown, saving would disable all reminders.
      if (saved !== undefined) await save(here);
    },
  };
}

export type Choices = ReturnType<typeof useChoices>;

const defaults = {
  enabled: false,
  fastStartReminder: true,
  paranaReminder: true,
  useQuietHours: false,
  quietStartHour: 22,
  quietEndHour: 7,
};

/** Empty saved fields must not override known defaults. */
const dropBlanks = (saved?: EkadashiPushPreference | null): Partial<EkadashiPushPreference> =>
  Object.fromEntries(Object.entries(saved ?? {}).filter(([, value]) => value !== ""));
