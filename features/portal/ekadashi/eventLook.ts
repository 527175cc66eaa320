/*
 * Maps an event to its marker colour, background and label key. Both colours come from one lookup,
 * so they can't disagree, while the label ignores style key and flag. Types not in the list are
 * treated as "ekadashi" throughout.
 */
import type { TextKey } from "core/language/useTranslation";
import type { EkadashiCalendarEvent } from "./ekadashiRecords";

export const eventTypes = ["ekadashi", "mahadvadashi", "appearance", "disappearance"] as const;
type EventType = (typeof eventTypes)[number];

const colors: Record<EventType, { marker: string; background: string }> = {
  ekadashi: { marker: "#D4AF37", background: "rgba(212,175,55,0.22)" },
  mahadvadashi: { marker: "#F59E0B", background: "rgba(245,158,11,0.22)" },
  appearance: { marker: "#2563EB", background: "rgba(37,99,235,0.18)" },
  disappearance: { marker: "#7C3AED", background: "rgba(124,58,237,0.18)" },
};

const findType = (type: string) => eventTypes.find((known) => known === type);

type Styled = Pick<EkadashiCalendarEvent, "eventType"> &
  Partial<Pick<EkadashiCalendarEvent, "markerStyleKey" | "isMahadvadashi">>;

function findColors({ markerStyleKey, eventType, isMahadvadashi }: Styled) {
  // A non-empty style key wins over the event's own type. An unknown key leads to "ekadashi", not
  // back to the event type.
  const type = findType(markerStyleKey || eventType) ?? "ekadashi";
  // The flag only turns gold into amber: a flagged "appearance" stays blue.
  return colors[type === "ekadashi" && isMahadvadashi ? "mahadvadashi" : type];
}

/** Colour of an event's dot and of the border around its day. */
export const getCalendarEventMarkerColor = (event: Styled): string => findColors(event).marker;

export const getCalendarEventBackgroundColor = (event: Styled): string => findColors(event).background;

export const getCalendarEventLabelKey = (type: string) =>
  `portal.ekadashiCalendar.eventTypes.${findType(type) ?? "ekadashi"}` satisfies TextKey;
