/*
 * Checks that colour and label of an event are chosen independently, and that marker and
 * background belong to the same type. Each row gives an event, its expected marker and the
 * expected end of its label key.
 */
import {
  getCalendarEventBackgroundColor,
  getCalendarEventLabelKey,
  getCalendarEventMarkerColor,
} from "./eventLook";

const [gold, amber, blue] = ["#D4AF37", "#F59E0B", "#2563EB"];

test.each([
  ["an unknown type looks like a fast", { eventType: "harvest" }, gold, "ekadashi"],
  ["a greater fast is amber", { eventType: "ekadashi", isMahadvadashi: true }, amber, "ekadashi"],
  [
    "a style changes the colour only",
    { eventType: "ekadashi", markerStyleKey: "appearance" },
    blue,
    "ekadashi",
  ],
  ["a birthday is never amber", { eventType: "appearance", isMahadvadashi: true }, blue, "appearance"],
])("%s", (_, event, color, label) => {
  expect(getCalendarEventMarkerColor(event)).toBe(color);
  // Hex pairs start at 1, 3 and 5, after the "#": "#D4AF37" becomes 212, 175, 55.
  const [red, green, blueness] = [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));
  expect(getCalendarEventBackgroundColor(event)).toContain(`rgba(${red},${green},${blueness},`);
  expect(getCalendarEventLabelKey(event.eventType)).toBe(`portal.ekadashiCalendar.eventTypes.${label}`);
});
