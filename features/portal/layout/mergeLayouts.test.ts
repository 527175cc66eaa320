/*
 * Checks the three-way merge with layouts written as short strings. Each string is one page, with
 * tiles separated by spaces and a folder's contents in brackets after its name. The helpers turn
 * these strings into layouts and the merged layout back into strings, so a case shows pages, order
 * and nesting at a glance.
 */
import { mergeLayouts } from "./mergeLayouts";
import type { PortalLayout } from "./portalLayout";
import { describePages, writeLayout } from "./testLayouts";

/**
 * The common ancestor of the cases in the table: two pages, the first with a folder of two tiles.
 */
const before = ["news travel[map dhama] cafe", "ads"];

// Each row holds a name, this device's layout, the other device's layout and the expected result.
// Where both moved the same tile, as `cafe` in one row, this device's place is expected.
test.each([
  [
    "tiles removed on both devices",
    ["news travel[map dhama]", "ads"],
    ["travel[map dhama] cafe", "ads"],
    ["travel[map dhama]", "ads"],
  ],
  [
    "one tile moved into the folder, another one out of it",
    ["news travel[map dhama cafe]", "ads"],
    ["news travel[map] cafe dhama", "ads"],
    ["news travel[map cafe] dhama", "ads"],
  ],
  [
    "a page added here, another one deleted there",
    [...before, "shops"],
    ["news travel[map dhama] cafe"],
    ["news travel[map dhama] cafe", "shops"],
  ],
  [
    "reordered here, a tile added there",
    ["cafe news travel[map dhama]", "ads"],
    ["news travel[map dhama] cafe shops", "ads"],
    ["cafe news travel[map dhama] shops", "ads"],
  ],
  [
    "a folder deleted there, a tile moved into it here",
    ["news travel[map dhama cafe]", "ads"],
    ["news map dhama cafe", "ads"],
    ["news map dhama cafe", "ads"],
  ],
  [
    "the same tile moved to two places",
    ["news travel[map dhama]", "ads cafe"],
    ["news travel[map dhama cafe]", "ads"],
    ["news travel[map dhama]", "ads cafe"],
  ],
  [
    "a folder that is on every page",
    ["news travel[map dhama] cafe games[quiz]", "games[quiz] ads"],
    ["cafe news travel[map dhama]", "ads"],
    ["cafe games[quiz] news travel[map dhama]", "games[quiz] ads"],
  ],
  [
    "a folder that is on every page there, and on all but one here",
    [`${before[0]} games[quiz]`, "ads", "shops games[quiz]"],
    [`${before[0]} games[quiz]`, "ads games[quiz]", "shops games[quiz]"],
    [`${before[0]} games[quiz]`, "ads games[quiz]", "shops games[quiz]"],
  ],
])("%s", (_, own, now, joined) => {
  const [first, mine, theirs] = [writeLayout(before), writeLayout(own), writeLayout(now)];
  const layout = mergeLayouts(first, mine, theirs);
  expect(describePages(layout)).toEqual(joined);
  // The first result takes the place of the other device's layout, while `first` and `mine` stay
  // the same, as when the same edits are merged twice.
  expect(describePages(mergeLayouts(first, mine, layout))).toEqual(joined); // merging again changes nothing
  // The strings show order only, so the stored positions are checked separately: they must count
  // up from 0 without gaps.
  expect(layout.pages[0]?.items.map(({ position }) => position)).toEqual(
    layout.pages[0]?.items.map((_, place) => place),
  );
});

test("a tile stays on its page if its folder was deleted on the other device", () => {
  // The three strings are the second page before, here and there; "news" is the first page in all
  // of them.
  const [before, own, now] = ["travel[map] cafe", "travel[map cafe]", "map cafe"].map((second) =>
    writeLayout(["news", second]),
  ) as [PortalLayout, PortalLayout, PortalLayout];
  // `cafe` was put into `travel` here, but that folder is gone there, so it falls back to its page
  // instead of vanishing.
  expect(describePages(mergeLayouts(before, own, now))).toEqual(["news", "map cafe"]);
});
