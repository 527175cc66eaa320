/*
 * Runs the drag hook with fake views at known window positions and checks which layout operation a
 * drop leads to. Each case gives the dragged id, the drop point and the expected call, or
 * undefined if the layout must stay untouched. The mocked provider records calls in place of
 * changing a layout.
 */
import { renderHook } from "@testing-library/react-native";
import type { View } from "react-native";
import { usePortalLayout } from "../../layout/PortalLayoutProvider";
import { writeLayout } from "../../layout/testLayouts";
import { useTileDrag } from "./useTileDrag";

jest.mock("../../layout/PortalLayoutProvider");

/**
 * The callback gets its frame at once, with a height of 60 for tiles and dock row alike.
 */
const viewAt = (x: number, y: number, width: number) =>
  ({ measureInWindow: (answer: (...frame: number[]) => void) => answer(x, y, width, 60) }) as unknown as View;

const [page] = writeLayout(["news map travel[dhama] practice[seva]"]).pages;
const places = { news: 0, map: 100, travel: 200, practice: 300 };
/**
 * The first three points lie at y 30, inside the tile row from 0 to 60. The fourth, at y 530, lies
 * inside the dock row from 500 to 560.
 */
const [onNews, onMap, onTravel, onDock] = [30, 130, 230, 20].map((x, index) => ({
  x,
  y: index < 3 ? 30 : 530,
}));
/**
 * Below the tiles yet above the dock, in the column of the map tile.
 */
const nowhere = { x: 130, y: 300 };

// The page holds no qa-calls, which is how the hook tells that this tile came from the dock.
test.each([
  ["a service on another", "item-news", onMap, ["reorderGridItems", 0, 1]],
  ["a service far below another", "item-news", nowhere, ["reorderGridItems", 0, 1]],
  ["a service on a folder", "item-map", onTravel, ["moveItemToFolder", "item-map", "folder-travel"]],
  ["a folder on a folder", "folder-practice", onTravel, ["reorderGridItems", 3, 2]],
  ["a folder on a service", "folder-travel", onNews, ["reorderGridItems", 2, 0]],
  ["a service on its own position", "item-news", onNews, undefined],
  ["a service on the dock", "item-news", onDock, ["moveItemToQuickAccess", "item-news", 0]],
  ["a service of the dock on the page", "qa-calls", onNews, ["moveItemToQuickAccess", "qa-calls", -1]],
  ["a service of the dock on the dock", "qa-calls", onDock, undefined],
  ["a service whose drag is cancelled", "item-news", undefined, undefined],
])("%s", async (_, id, point, expected) => {
  const calls: unknown[][] = [];
  const operations = ["reorderGridItems", "moveItemToFolder", "moveItemToQuickAccess"].map((name) => [
    name,
    (...values: unknown[]) => void calls.push([name, ...values]),
  ]);
  jest.mocked(usePortalLayout).mockReturnValue(Object.fromEntries(operations));
  const { result } = await renderHook(() => useTileDrag(page?.items ?? []));
  for (const [name, x] of Object.entries(places)) {
    const item = page?.items.find((tile) => tile.id.endsWith(`-${name}`));
    result.current.register(item?.id ?? "")(viewAt(x, 0, 60));
  }
  result.current.dockRow.current = viewAt(0, 500, 300);
  await result.current.onDragEnd(id, point);
  // Comparing the whole list also catches a second, unwanted call.
  expect(calls).toEqual(expected ? [expected] : []);
});
