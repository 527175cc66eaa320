/*
 * Derives the dock's content from the layout's quick access entries: sorted by position, cut to
 * the number of slots, and without services that are unknown or not visible.
 */
import { usePortalLayout } from "../../layout/PortalLayoutProvider";
import { slotCount } from "../dockPlace";
import { type NamedService, useServices } from "../tiles/useServices";

/** Services in the dock, from left to right. */
export function useDockServices(): { id: string; service: NamedService }[] {
  const { layout, isServiceVisible } = usePortalLayout();
  const findService = useServices();
  // Copied first, because `sort` works in place and would reorder the layout's own array.
  return [...layout.quickAccess]
    .sort((a, b) => a.position - b.position)
    .slice(0, slotCount)
    .flatMap(({ id, serviceId }) => {
      // Checked after the cut, so a hidden service among the first three leaves a slot empty, and
      // a fourth entry doesn't move up.
      const service = findService(serviceId);
      return service && isServiceVisible(serviceId) ? { id, service } : [];
    });
}
