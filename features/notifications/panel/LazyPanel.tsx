/*
 * Renders the notification panel from separately loaded code, and nothing while closed or before
 * the code has arrived.
 */
import { useLazyComponent } from "core/ui/useLazyComponent";
import { loadCode } from "platform/lazyCode";

const loadPanel = async () => (await loadCode(() => import("./NotificationPanel"))).NotificationPanel;

export function LazyPanel({ isOpen }: { isOpen: boolean }) {
  const Panel = useLazyComponent(loadPanel, isOpen);
  return isOpen && Panel ? <Panel /> : null;
}
