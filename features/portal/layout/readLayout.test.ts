/*
 * Checks that stored layouts are migrated, cleaned up or rejected as a whole. Valid input is built
 * with the layout helpers and then altered to resemble older or damaged data.
 */
import { createDefaultLayout } from "./defaultLayout";
import type { PortalLayout } from "./portalLayout";
import { readLayout } from "./readLayout";
import { describeItems, describePages, writeLayout } from "./testLayouts";

const clock = { type: "clock", size: "1x1", id: "widget-1", position: 0 };
const month = { type: "calendar", size: "2x2", id: "widget-2", position: 0 };

test("adds the dock and the canvas to a layout from before they existed", () => {
  // Destructuring drops the dock and the canvas, so `old` has the earlier format.
  const { quickAccess, widgetCanvas, ...old } = writeLayout([
    "chat contacts calls more[contacts]",
    "services news",
  ]);
  // The clock is on both pages, so collecting the widgets must also remove a duplicate.
  const pages = old.pages.map((page, index) => ({
    ...page,
    widgets: index === 0 ? [clock] : [clock, month],
  }));
  const layout = readLayout({ ...old, pages }) as PortalLayout;
  // Docked services leave the top level of their pages, but `contacts` inside the folder stays.
  expect(describePages(layout)).toEqual(["chat more[contacts]", "news"]);
  expect(describeItems(layout.quickAccess)).toBe("contacts calls services");
  // Both widgets had position 0 on their own pages; on the shared canvas the calendar moves to 1.
  expect(layout.widgetCanvas.widgets).toEqual([clock, { ...month, position: 1 }]);
  expect(layout.pages.flatMap(({ widgets }) => widgets)).toEqual([]);
});

test("the canvas keeps one widget of each known kind", () => {
  const { id, ...unnamed } = month;
  // Only the first and third survive: the others have an unknown size, a kind already present, or
  // an unknown type.
  const widgets = [
    { ...clock, position: 7 },
    { ...clock, size: "3x3" },
    unnamed,
    { ...clock, id: "other" },
    { type: "rain" },
  ];
  const layout = readLayout({ ...createDefaultLayout(), widgetCanvas: { widgets, lastModified: 5 } });
  expect(layout?.widgetCanvas).toEqual({
    widgets: [clock, { ...month, id: "widget-calendar:2x2-2", position: 1 }],
    lastModified: 5,
  });
});

test("keeps fields that another version may have added", () => {
  const layout = { ...createDefaultLayout(), theme: "forest" };
  expect(readLayout(structuredClone(layout))).toEqual(layout);
});

/**
 * Valid by itself, as a page may lack `widgets`. Rows that use it therefore fail because of the
 * other field.
 */
const page = { items: [] };
test.each([
  null,
  "pages",
  {},
  { pages: [] },
  { pages: [{}] },
  { pages: [null] },
  { pages: [{ items: [{ id: "folder-1" }] }] },
  { pages: [{ items: [{ type: "service" }] }] },
  { pages: [{ ...page, widgets: "none" }] },
  { pages: [page], quickAccess: [null] },
  { pages: [page], widgetCanvas: { widgets: { 0: "clock" } } },
])("rejects the invalid layout %j", (value) => expect(readLayout(value)).toBeUndefined());
