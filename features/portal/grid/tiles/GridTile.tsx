import type { PortalIconSize, PortalItem } from "../../layout/portalLayout";
import { PortalFolderComponent } from "../folders/PortalFolderComponent";
import { PortalIcon } from "./PortalIcon";
import type { TileProps } from "./Tile";
import { useServices } from "./useServices";

export interface TileMarks {
  /** Services that stand out for the person's role. */
  roleHighlights: readonly string[];
  /** How many things wait in a service, by its id. */
  serviceBadges: Readonly<Record<string, number>>;
}

interface Props extends TileProps, TileMarks {
  item: PortalItem;
  size: PortalIconSize;
}

/** What lies on a page: a folder or a service. */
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
