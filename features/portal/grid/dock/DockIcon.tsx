import { usePortalLayout } from "../../layout/PortalLayoutProvider";
import { PortalIcon } from "../tiles/PortalIcon";
import type { NamedService } from "../tiles/useServices";

interface Props {
  service: NamedService;
  badge?: number;
  roleHighlight?: boolean;
  isEditMode?: boolean;
  onPress: () => void;
}

/** Icon of a service in the dock, which is too low for large icons. */
export function DockIcon(props: Props) {
  const { iconSize } = usePortalLayout().layout;
  return <PortalIcon {...props} size={iconSize === "large" ? "medium" : iconSize} showLabel={false} />;
}
