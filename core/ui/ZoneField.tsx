import { useNow } from "core/language/useFormat";
import { detectDeviceTimezone, nameZone } from "core/language/wallTime";
import { usePlaceNames } from "core/location/placeNames";
import zones from "core/location/zones.json";
import type { FieldFrameProps } from "./FieldFrame";
import { Select } from "./Select";

interface Props extends FieldFrameProps {
  label: string;
  /** "Europe/Moscow", or "" if not set. */
  value: string;
  onChange: (zone: string) => void;
}

/** Time zone field. Lists countries, and cities for countries with several time zones. */
export function ZoneField({ value, ...field }: Props) {
  const names = usePlaceNames();
  const now = useNow();
  const titleOf = (zone: string) => names.whole(findPlace(zone));
  return (
    <Select
      hint={value && nameZone(now, value)}
      {...field}
      value={value}
      options={listZones(value, titleOf)}
      titleOf={titleOf}
    />
  );
}

/** The current zone and the device's own come first. Some zones have two names, so duplicate titles are removed. */
export function listZones(value: string, titleOf: (zone: string) => string): string[] {
  const others = Object.keys(zones).sort((one, other) => (titleOf(one) < titleOf(other) ? -1 : 1));
  const byTitle = new Map<string, string>();
  for (const zone of [value, detectDeviceTimezone(), ...others])
    if (zone && !byTitle.has(titleOf(zone))) byTitle.set(titleOf(zone), zone);
  return [...byTitle.values()];
}

const findPlace = (zone: string): string =>
  (zones as Record<string, string>)[zone] ?? zone.split("/").at(-1)?.replaceAll("_", " ") ?? "";
