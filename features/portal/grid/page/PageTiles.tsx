/*
 * Turns the items of one page into draggable cells, each with a folder or service tile inside.
 * Items are first arranged in rows, then each cell gets its place and the drag handlers, while the
 * tile gets the press and remove actions. Edit mode comes from the shared layout and decides which
 * gestures have an effect.
 */
import { usePortalLayout } from "../../layout/PortalLayoutProvider";
import type { PortalItem } from "../../layout/portalLayout";
import type { TileDrag } from "../editing/useTileDrag";
import { GridTile, type TileMarks } from "../tiles/GridTile";
import { useServices } from "../tiles/useServices";
import { arrangeRows } from "./arrangeRows";
import { TileCell } from "./TileCell";

interface Props {
  items: readonly PortalItem[];
  marks: TileMarks;
  drag: TileDrag;
  onServicePress: (serviceId: string) => void;
  onFolderOpen: (folderId: string) => void;
}

/** The tiles of a page, in rows of four. */
export function PageTiles({ items, marks, drag, onServicePress, onFolderOpen }: Props) {
  const { layout, isEditMode, setEditMode, deleteFolder, deleteGridItem } = usePortalLayout();
  const findService = useServices();
  // Services that can't be found are left out before columns are assigned, so they leave no hole.
  // If one of the first four is missing, the other three move together and the last gets a gap of
  // 1, which keeps the fifth item in the second row.
  const places = arrangeRows(
    items,
    (item) => item.type === "folder" || findService(item.serviceId) !== undefined,
  );
  return places.map(({ item, ...place }) => {
    // TypeScript narrows the item through this constant, which is why serviceId can be read in the
    // service branches below.
    const isFolder = item.type === "folder";
    // The tile's press skips this in edit mode, whereas a secondary long press opens a folder in
    // either mode.
    const open = () => (isFolder ? onFolderOpen(item.id) : onServicePress(item.serviceId));
    return (
      <TileCell
        key={item.id}
        id={item.id}
        {...place}
        ref={drag.register(item.id)}
        isEditMode={isEditMode}
        onDragStart={drag.onDragStart}
        onDragEnd={drag.onDragEnd}
        onMenuKey={() => setEditMode(true)}
        onSecondaryLongPress={() => (isFolder ? onFolderOpen(item.id) : setEditMode(true))}
      >
        <GridTile
          item={item}
          size={layout.iconSize}
          isEditMode={isEditMode}
          onPress={() => !isEditMode && open()}
          onRemove={() => (isFolder ? deleteFolder(item.id) : deleteGridItem(item.id))}
          {...marks}
        />
      </TileCell>
    );
  });
}
