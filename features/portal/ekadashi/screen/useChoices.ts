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
 * The place and the reminders on the screen. What the person changes lies over what the server keeps, and that over what
 * profile and device know.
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

  // The widget follows what is chosen here, or was saved, perhaps on another device.
  const organizationId = place.organizationId || saved?.organizationId;
  useEffect(() => {
    if (organizationId) chooseOrganization(organizationId);
  }, [organizationId, chooseOrganization]);

  const changePlace = (changes: Partial<CalendarPlace>) => setPlace((now) => ({ ...now, ...changes }));
  const save = async (changes: Partial<CalendarPlace> = {}) => {
    // The rest may have been changed on another device.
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
    /** Takes back what was not saved. */
    resetSwitches: () => setSwitches({}),
    /** Goes where the device is. */
    async moveHere() {
      const found = await geoLocationService.detectLocation();
      if (!found.city && !found.country) throw new Error("The position has no name");
      const here = { city: found.city || preference.city, country: found.country || preference.country };
      changePlace(here);
      // As long as nobody knows which reminders are saved, this would switch them off.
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

/** A text that was never given doesn't hide what is known otherwise. */
const dropBlanks = (saved?: EkadashiPushPreference | null): Partial<EkadashiPushPreference> =>
  Object.fromEntries(Object.entries(saved ?? {}).filter(([, value]) => value !== ""));
