/*
 * Defines which widgets exist, with their texts and the element that draws them. The picker lists
 * the entries in order, while the canvas looks up a stored widget by its kind. Type and size
 * together identify an entry, so that pair has to stay unique in the list.
 */
import type { ReactElement } from "react";
import { CalendarWidget } from "../ekadashi/widget/CalendarWidget";
import type { PortalWidgetKind } from "../layout/portalLayout";
import { getWidgetSignature } from "../layout/widgetCanvas";
import { ClockWidget } from "./ClockWidget";
import { CirclesPanelWidget } from "./circles/CirclesPanelWidget";
import { CirclesQuickWidget } from "./circles/CirclesQuickWidget";
import { FeedMixWidget } from "./feed/FeedMixWidget";
import { FeedQuickWidget } from "./feed/FeedQuickWidget";

/** A kind of widget. The canvas holds at most one of each. */
export interface WidgetMeta extends PortalWidgetKind {
  /**
   * Limited to the known names, so a misspelt key fails the type check.
   */
  titleKey: `portal.widgets.${WidgetName}.title`;
  descriptionKey: `portal.widgets.${WidgetName}.description`;
  /**
   * Created once when the module loads and used by both the picker and the canvas. Each place that
   * renders it still gets its own state.
   */
  widget: ReactElement;
}

/**
 * The names belong to the translation keys and differ from `type`, since the two clock sizes have
 * separate texts.
 */
type WidgetName =
  "clockWide" | "clockCompact" | "calendar" | "circlesQuick" | "circlesPanel" | "feedQuick" | "feedMix";

/**
 * `as const` keeps the results as literal key types instead of plain strings. "calendar" gives
 * "portal.widgets.calendar.title" and the matching description key.
 */
const describe = (name: WidgetName) =>
  ({
    titleKey: `portal.widgets.${name}.title`,
    descriptionKey: `portal.widgets.${name}.description`,
  }) as const;

/** In the order of the sheet. */
export const WIDGET_CATALOG: readonly WidgetMeta[] = [
  { type: "clock", size: "2x1", ...describe("clockWide"), widget: <ClockWidget size="2x1" /> },
  { type: "clock", size: "1x1", ...describe("clockCompact"), widget: <ClockWidget size="1x1" /> },
  { type: "calendar", size: "2x2", ...describe("calendar"), widget: <CalendarWidget /> },
  { type: "circles_quick", size: "1x1", ...describe("circlesQuick"), widget: <CirclesQuickWidget /> },
  { type: "circles_panel", size: "2x2", ...describe("circlesPanel"), widget: <CirclesPanelWidget /> },
  { type: "feed_quick", size: "1x1", ...describe("feedQuick"), widget: <FeedQuickWidget /> },
  { type: "feed_mix", size: "2x2", ...describe("feedMix"), widget: <FeedMixWidget /> },
];

/** Undefined for a widget that only another version of the app knows. */
export function findWidgetMeta(kind: PortalWidgetKind): WidgetMeta | undefined {
  // Both parts must match: "clock:2x1" finds the wide clock, but "clock:2x2" finds nothing,
  // although `ClockWidget` has a style for that size.
  return WIDGET_CATALOG.find((meta) => getWidgetSignature(meta) === getWidgetSignature(kind));
}
