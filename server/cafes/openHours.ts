import { isZone } from "core/language/wallTime";
import { Zone } from "../core/zone";

const day = 24 * 60;

/**
 * When a cafe with hours like "9:00–21:00" in the given time zone is next open; `now` if it is open. Owners can enter
 * any text: hours that can't be parsed count as always open.
 */
export function findOpening(hours: string, zone: string, now: number): number {
  const times = /^(\d\d?)[:.](\d\d)\s*[-–—]\s*(\d\d?)[:.](\d\d)$/.exec(hours.trim())?.slice(1).map(Number);
  if (!times || !isZone(zone)) return now;
  const [fromHour = 0, fromMinute = 0, toHour = 0, toMinute = 0] = times;
  const [from, to] = [fromHour * 60 + fromMinute, toHour * 60 + toMinute];
  const [hour = 0, minute = 0] = new Zone(zone).write(now).slice(11, 16).split(":").map(Number);
  const time = hour * 60 + minute;
  const isClosed = from < to ? time < from || to <= time : to <= time && time < from;
  return isClosed ? now + ((from - time + day) % day) * 60_000 : now;
}
