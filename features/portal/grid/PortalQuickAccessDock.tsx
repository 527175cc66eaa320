import { usePortalLayout } from "../layout/PortalLayoutProvider";
import { DockBar } from "./dock/DockBar";
import { DockIcon } from "./dock/DockIcon";
import { useDockServices } from "./dock/useDockServices";

interface Props {
  onServicePress: (serviceId: string) => void;
  hidden?: boolean;
  /** Services that stand out for the person's role. */
  roleHighlights?: readonly string[];
  /** How many things wait in a service, by its id. */
  serviceBadges?: Readonly<Record<string, number>>;
  /** The icons never look as if they could be moved. */
  forceReadOnly?: boolean;
}

/** The person's three favourite services, at the bottom of the portal. It lies over the pages: mount it after them. */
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
