/*
 * Checks adding, moving and removing widgets on a canvas, where `position` has to follow the new
 * order after each change.
 */
import type { PortalWidget } from "./portalLayout";
import { addWidgetToCanvas, removeWidgetFromCanvas, reorderWidgetCanvas } from "./widgetCanvas";

const clock: PortalWidget = { id: "clock", type: "clock", size: "2x1", position: 0 };
const month: PortalWidget = { id: "month", type: "calendar", size: "2x2", position: 1 };
const feed: PortalWidget = { id: "feed", type: "feed_mix", size: "2x2", position: 2 };

const describe = (widgets: PortalWidget[]) =>
  widgets.map(({ id, position }) => `${id} ${position}`).join(", ");

test("the canvas holds one widget of each kind", () => {
  // A duplicate has the same type and the same size, so a 1x1 clock fits beside the 2x1 one. A
  // refused widget leaves the list as it was.
  const again = addWidgetToCanvas([clock], { type: "clock", size: "2x1" });
  expect(again).toEqual({ widgets: [clock], result: { ok: false, reason: "duplicate" } });
  const other = addWidgetToCanvas([clock], { type: "clock", size: "1x1" });
  expect(other.result).toEqual({ ok: true });
  expect(other.widgets).toMatchObject([clock, { type: "clock", size: "1x1", position: 1 }]);
});

// Three widgets have targets 0 to 2, so moving to 3 changes nothing. A single widget takes the
// target as its position, even when `from` is 1 and matches no index.
test.each<[PortalWidget[], from: number, to: number, after: string]>([
  [[clock, month, feed], 0, 2, "month 0, feed 1, clock 2"],
  [[clock, month, feed], 0, 3, "clock 0, month 1, feed 2"],
  [[clock], 0, 5, "clock 5"], // a single widget can be anywhere
  [[clock], 1, 0, "clock 0"],
])("reorders canvas %#", (widgets, from, to, after) => {
  expect(describe(reorderWidgetCanvas(widgets, from, to))).toBe(after);
});

test("the remaining widgets move up when one is removed", () => {
  expect(describe(removeWidgetFromCanvas([clock, month, feed], "month"))).toBe("clock 0, feed 1");
});
