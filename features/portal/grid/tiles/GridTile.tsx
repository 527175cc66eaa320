import type { PortalIconSize, PortalItem } from "../../layout/portalLayout";
import { PortalFolderComponent } from "../folders/PortalFolderComponent";
import { PortalIcon } from "./PortalIcon";
import type { TileProps } from "./Tile";
import { useServices } from "./useServices";

export interface TileMarks {
  /** Services that are highlighted for the user's role. */
  roleHighlights: readonly string[];
  /** Number of new items per service id. */
  serviceBadges: Readonly<Record<string, number>>;
}

interface Props extends TileProps, TileMarks {
  item: PortalItem;
  size: PortalIconSize;
}

/** A tile of the grid: a folder or a service. */
export function GridTile({ item, roleHighlights, serviceBadges, ...tile }: Props) {
  const findService = useServices();
  if (item.type === "folder")
    return <PortalFolderComponent folder={item} serviceBadges={serviceBadges} {...tile} />;
  const service = findService(item.serviceId);
  if (!service) return null;
  return (
    <PortalIcon
      service={service}
      badge={serviceBadges[service.id]}
      roleHighlight={roleHighlights.includes(service.id)}
      {...tile}
    />
  );
}
