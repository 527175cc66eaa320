/*
 * Looks the dragged id up among the page items and the dock services and draws the matching tile
 * without any press action.
 */
import { usePortalLayout } from "../../layout/PortalLayoutProvider";
import type { PortalItem } from "../../layout/portalLayout";
import { DockIcon } from "../dock/DockIcon";
import { useDockServices } from "../dock/useDockServices";
import { GridTile, type TileMarks } from "../tiles/GridTile";

interface Props {
  id: string;
  items: readonly PortalItem[];
  marks: TileMarks;
}

/** Preview of the dragged tile, from the page or from the dock. */
export function DraggedTile({ id, items, marks }: Props) {
  const { iconSize } = usePortalLayout().layout;
  const docked = useDockServices().find((tile) => tile.id === id);
  const item = items.find((tile) => tile.id === id);
  // The page wins if both lists hold the id. An id in neither list draws nothing.
  if (item) return <GridTile item={item} size={iconSize} onPress={doNothing} {...marks} />;
  return docked ? <DockIcon service={docked.service} onPress={doNothing} /> : null;
}

const doNothing = () => {};
