import {
  type PortalPage,
  type PortalWidget,
  type PortalWidgetKind,
  type WidgetCanvas,
  widgetSizes,
  widgetTypes,
} from "./portalLayout";
import { moveElement, renumber } from "./tiles";

export type AddWidgetResult = { ok: true } | { ok: false; reason: "duplicate" };

/** Key of a widget's kind: the canvas may hold a clock in each size, but only one of each. */
export const getWidgetSignature = ({ type, size }: PortalWidgetKind): string => `${type}:${size}`;

export const hasWidgetDuplicate = (widgets: PortalWidget[], widget: PortalWidgetKind): boolean =>
  widgets.some((other) => getWidgetSignature(other) === getWidgetSignature(widget));

export function addWidgetToCanvas(
  widgets: PortalWidget[],
  { type, size }: PortalWidgetKind,
): { widgets: PortalWidget[]; result: AddWidgetResult } {
  const present = renumber(widgets);
  if (hasWidgetDuplicate(present, { type, size }))
    return { widgets: present, result: { ok: false, reason: "duplicate" } };
  const added = { id: `widget-${Date.now()}`, type, size, position: present.length };
  return { widgets: [...present, added], result: { ok: true } };
}

export const removeWidgetFromCanvas = (widgets: PortalWidget[], widgetId: string): PortalWidget[] =>
  renumber(widgets.filter(({ id }) => id !== widgetId));

/** Moves a widget in the list. If there is only one, `to` is its slot on the canvas instead. */
export function reorderWidgetCanvas(widgets: PortalWidget[], from: number, to: number): PortalWidget[] {
  const present = renumber(widgets);
  const [lone, second] = present;
  if (lone && !second && from === 0 && to >= 0) return [{ ...lone, position: to }];
  if (!present[from] || !present[to]) return present;
  return renumber(moveElement(present, from, to));
}

/** Migrates widgets that earlier versions kept on the pages, and drops unknown ones. */
export function normalizeWidgetCanvas(canvas: WidgetCanvas | undefined, pages: PortalPage[]): WidgetCanvas {
  const found = canvas ? (canvas.widgets ?? []) : pages.flatMap(({ widgets = [] }) => widgets);
  const widgets: PortalWidget[] = [];
  found.forEach((widget, index) => {
    const isKnown = widgetTypes.includes(widget.type) && widgetSizes.includes(widget.size);
    if (!isKnown || hasWidgetDuplicate(widgets, widget)) return;
    const id = widget.id || `widget-${getWidgetSignature(widget)}-${index}`;
    widgets.push({ ...widget, id, position: widgets.length });
  });
  return { widgets, lastModified: canvas?.lastModified || Date.now() };
}
