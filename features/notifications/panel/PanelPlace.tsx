/*
 * Shows the notification panel while it is open, once the hook has delivered its separately loaded
 * code.
 */
import { useLateCode } from "core/ui/useLateCode";
import { loadCode } from "platform/lazyCode";

const loadPanel = async () => (await loadCode(() => import("./NotificationPanel"))).NotificationPanel;

export function PanelPlace({ isOpen }: { isOpen: boolean }) {
  const Panel = useLateCode(loadPanel, isOpen);
  return isOpen && Panel ? <Panel /> : null;
}
