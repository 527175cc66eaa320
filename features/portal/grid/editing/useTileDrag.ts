/*
 * Turns the end of a drag into at most one layout operation. The caller registers the page tiles
 * and the dock row and reports the start and end of a drag. On release the drop point is tested
 * against the dock first and against the page tiles after that. An id missing from items counts as
 * a tile of the dock.
 */
import { useRef, useState } from "react";
import type { View } from "react-native";
import { usePortalLayout } from "../../layout/PortalLayoutProvider";
import type { PortalItem } from "../../layout/portalLayout";
import { findDockSlot } from "../dockPlace";
import type { Lift } from "../drag/DraggablePortalItem";
import { measureInWindow, type Point } from "../drag/measure";
import { useGridReorderDnd } from "../drag/useGridReorderDnd";

export type TileDrag = ReturnType<typeof useTileDrag>;

/** Handles the drop of a tile: on another position, in a folder, or in a slot of the dock. */
export function useTileDrag(items: readonly PortalItem[]) {
  const { moveItemToFolder, moveItemToQuickAccess, reorderGridItems } = usePortalLayout();
  const dockRow = useRef<View>(null);
  const [lifted, setLifted] = useState<{ id: string; lift: Lift }>();
  const findType = (wanted: string) => items.find(({ id }) => id === wanted)?.type;

  const { register, onDragEnd: dropOnPage } = useGridReorderDnd({
    items,
    onReorder: reorderGridItems,
    onDropOnItem(draggedId, targetId) {
      // Only a service can go into a folder. Returning false leaves the drop to the reorder, so a
      // folder dropped on a folder changes its position.
      const isGathered = findType(draggedId) === "service" && findType(targetId) === "folder";
      if (isGathered) moveItemToFolder(draggedId, targetId);
      return isGathered;
    },
  });

  const drop = async (id: string, point: Point) => {
    const row = await measureInWindow(dockRow.current);
    // Slot 0 is valid, hence the comparisons with undefined below. A dock tile dropped off the
    // dock passes -1, and one dropped on a slot changes nothing.
    const slot = row && findDockSlot(row, point);
    const isFromPage = findType(id) !== undefined;
    if (isFromPage && slot === undefined) await dropOnPage(id, point);
    else if (isFromPage && slot !== undefined) moveItemToQuickAccess(id, slot);
    else if (slot === undefined) moveItemToQuickAccess(id, -1);
  };
  return {
    lifted,
    /** Refs for each tile on the page and for the row of slots. */
    register,
    dockRow,
    onDragStart: (id: string, lift: Lift) => setLifted({ id, lift }),
    onDragEnd: async (id: string, point?: Point) => {
      // Cleared before the measuring is awaited, so lifted does not linger. Without a point the
      // drag was cancelled.
      setLifted(undefined);
      if (point) await drop(id, point);
    },
  };
}
