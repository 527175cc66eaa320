/*
 * Fills the dock bar with icons that can be dragged. Each service from `useDockServices` is
 * wrapped in a `DraggablePortalItem`, which passes the start and end of a drag to the handlers in
 * `drag`. Outside edit mode a press launches the service, and a long press turns edit mode on; in
 * edit mode a press does nothing.
 */
import { usePortalLayout } from "../../layout/PortalLayoutProvider";
import { DraggablePortalItem } from "../drag/DraggablePortalItem";
import type { TileDrag } from "../editing/useTileDrag";
import type { TileMarks } from "../tiles/GridTile";
import { DockBar } from "./DockBar";
import { DockIcon } from "./DockIcon";
import { useDockServices } from "./useDockServices";

interface Props {
  marks: TileMarks;
  drag: TileDrag;
  onServicePress: (serviceId: string) => void;
}

/** Dock in edit mode: services can be dragged out of it and into it. */
export function EditableDock({ marks, drag, onServicePress }: Props) {
  // `dockRow` is attached to the row inside the bar, so its measured frame covers the slots
  // without the bar's padding.
  const { dockRow, onDragStart, onDragEnd } = drag;
  const { isEditMode, setEditMode } = usePortalLayout();
  // `id` stands for the dock entry, in the list and while dragging; `service.id` is used for the
  // badge, the highlight and the launch.
  const tiles = useDockServices();
  return (
    <DockBar ref={dockRow}>
      {tiles.map(({ id, service }) => (
        <DraggablePortalItem
          key={id}
          id={id}
          isEditMode={isEditMode}
          onDragStart={onDragStart}
          onDragEnd={onDragEnd}
          onSecondaryLongPress={() => setEditMode(true)}
        >
          <DockIcon
            service={service}
            badge={marks.serviceBadges[service.id]}
            roleHighlight={marks.roleHighlights.includes(service.id)}
            isEditMode={isEditMode}
            onPress={() => !isEditMode && onServicePress(service.id)}
          />
        </DraggablePortalItem>
      ))}
    </DockBar>
  );
}
