import { usePortalLayout } from "../layout/PortalLayoutProvider";
import { DockBar } from "./dock/DockBar";
import { DockIcon } from "./dock/DockIcon";
import { useDockServices } from "./dock/useDockServices";

interface Props {
  onServicePress: (serviceId: string) => void;
  hidden?: boolean;
  /** Services that are highlighted for the user's role. */
  roleHighlights?: readonly string[];
  /** Number of new items per service id. */
  serviceBadges?: Readonly<Record<string, number>>;
  /** Doesn't show the icons as movable in edit mode. */
  forceReadOnly?: boolean;
}

/** The three favourite services at the bottom of the portal. It overlaps the pages, so render it after them. */
export function PortalQuickAccessDock({
  onServicePress,
  hidden = false,
  roleHighlights = [],
  serviceBadges = {},
  forceReadOnly = false,
}: Props) {
  const { isEditMode } = usePortalLayout();
  const tiles = useDockServices();
  if (hidden) return null;
  return (
    <DockBar>
      {tiles.map(({ id, service }) => (
        <DockIcon
          key={id}
          service={service}
          badge={serviceBadges[service.id]}
          roleHighlight={roleHighlights.includes(service.id)}
          isEditMode={isEditMode && !forceReadOnly}
          onPress={() => onServicePress(service.id)}
        />
      ))}
    </DockBar>
  );
}
