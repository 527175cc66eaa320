/*
 * Tests the layout edits as pure functions, on layouts written as text: `news travel[map]` is a
 * page with a news tile and a travel folder that holds a map tile. `writeLayout` makes a layout
 * from such text, the edit runs, and `describePages` turns the result back into text to compare.
 * The first table covers edits that move tiles, the second edits that aren't possible, and the
 * last test the order of pages.
 */
import {
  addItemToFolder,
  addPage,
  changeFolder,
  deleteFolder,
  deleteGridItem,
  deletePage,
  moveItemToQuickAccess,
  removeItemFromFolder,
  reorderItems,
} from "./editing";
import type { PortalLayout } from "./portalLayout";
import { describeItems, describePages, writeLayout } from "./testLayouts";

type Edit = (layout: PortalLayout) => PortalLayout;

const defaultDock = "contacts calls services";
const intoFolder = (itemId: string) => (layout: PortalLayout) =>
  addItemToFolder(layout, 0, "folder-travel", itemId);
const outOfFolder = (itemId: string) => (layout: PortalLayout) =>
  removeItemFromFolder(layout, 0, "folder-travel", itemId);
/**
 * The same call serves tiles of the page and of the dock, as it looks for the id on the page
 * first. Slot -1 means back to the page.
 */
const toSlot = (itemId: string, slot: number) => (layout: PortalLayout) =>
  moveItemToQuickAccess(layout, 0, itemId, slot);

// The last two columns are the dock before and after. Without them it is `defaultDock`, and an
// omitted `dockAfter` equals `dock`, so such a row also checks that the dock stays as it was.
// Within the dock, tiles swap: contacts goes from slot 0 to 2, and services from 2 to 0.
test.each<[story: string, before: string, edit: Edit, after: string, dock?: string, dockAfter?: string]>([
  ["forward", "a b c d", (layout) => reorderItems(layout, 0, 0, 2), "b c a d"],
  ["back", "a b c d", (layout) => reorderItems(layout, 0, 3, 0), "d a b c"],
  ["past the end", "a b c d", (layout) => reorderItems(layout, 0, 1, 9), "a c d b"],

  ["into a folder", "news travel[map]", intoFolder("item-news"), "travel[map news]"],
  ["out of a folder", "travel[travel map]", outOfFolder("item-map"), "travel[travel] map"],
  ["the last one out of a folder", "travel[map]", outOfFolder("item-map"), "travel[] map"],
  ["out of a folder, while the page shows it", "map travel[map]", outOfFolder("item-map"), "map travel[]"],
  [
    "out of a folder, while the dock has it",
    "travel[map]",
    outOfFolder("item-map"),
    "travel[]",
    "map",
    "map",
  ],
  [
    "out of a deleted folder",
    "travel[travel map] a",
    (layout) => deleteFolder(layout, 0, "folder-travel"),
    "a travel map",
  ],
  [
    "away with its folder",
    "travel[travel map] a",
    (layout) => deleteGridItem(layout, 0, "folder-travel"),
    "a",
  ],

  ["into the dock", "chat a", toSlot("item-chat", 1), "a calls", defaultDock, "contacts chat services"],
  ["into a free slot", "chat a", toSlot("item-chat", 2), "a", "contacts calls", "contacts calls chat"],
  ["far into a short dock", "chat a", toSlot("item-chat", 2), "a", "contacts", "contacts chat"],
  ["within the dock", "a", toSlot("item-contacts", 2), "a", defaultDock, "services calls contacts"],
  ["out of the dock", "a", toSlot("item-calls", -1), "a calls", defaultDock, "contacts services"],
])("a tile moves %s", (_, before, edit, after, dock = defaultDock, dockAfter = dock) => {
  // The second page, `b`, shows that an edit of page 0 leaves other pages alone.
  const layout = writeLayout([before, "b"], dock);
  // Copied before the edit, to detect one that changes its input in place. `sortBySlot` sorts in
  // place, for example, so its callers must pass it a new array.
  const untouched = structuredClone(layout);
  const edited = edit(layout);
  expect(describePages(edited)).toEqual([after, "b"]);
  expect(describeItems(edited.quickAccess)).toBe(dockAfter);
  // Positions must equal the indexes after each edit, without gaps or repeats.
  expect(edited.pages[0]?.items.map(({ position }) => position)).toEqual(
    edited.pages[0]?.items.map((_, i) => i),
  );
  expect(layout).toEqual(untouched);
});

// Each row hits a different guard. For example, slot 3 of a dock with three tiles has no occupant
// to replace, and a tile that is found on the page can't go to slot -1.
test.each<[story: string, edit: Edit]>([
  ["a missing position", (layout) => reorderItems(layout, 0, 7, 0)],
  ["a missing page", (layout) => reorderItems(layout, 5, 0, 1)],
  ["moving a tile into a tile", (layout) => addItemToFolder(layout, 0, "item-news", "item-chat")],
  ["moving a folder into a folder", intoFolder("folder-travel")],
  ["moving a folder into the dock", toSlot("folder-travel", 0)],
  ["moving a page's tile out of the dock", toSlot("item-news", -1)],
  ["adding a fourth tile to the dock", toSlot("item-news", 3)],
  ["renaming a tile", (layout) => changeFolder(layout, 0, "item-news", { name: "New" })],
  ["deleting the only page", (layout) => deletePage(layout, 0)],
])("%s changes nothing", (_, edit) => {
  const layout = writeLayout(["news chat travel[map]"]);
  // `toBe` demands the same object, not an equal copy, so a caller can tell by identity that
  // nothing was edited.
  expect(edit(layout)).toBe(layout);
});

test("renumbers the pages when one is deleted", () => {
  // The added page is empty and has order 2. Deleting page 0 leaves orders 1 and 2, which have to
  // become 0 and 1.
  const layout = deletePage(addPage(writeLayout(["news", "cafe"])), 0);
  expect(describePages(layout)).toEqual(["cafe", ""]);
  expect(layout.pages.map(({ order }) => order)).toEqual([0, 1]);
});
