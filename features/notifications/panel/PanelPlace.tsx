import { log } from "core/log";
import { loadCode } from "platform/lazyCode";
import { type ComponentType, useEffect, useState } from "react";

const loadPanel = () => loadCode(() => import("./NotificationPanel"));

/** The panel's code comes after the log-in, and is asked for again at a press if that failed. */
export function PanelPlace({ isOpen }: { isOpen: boolean }) {
  const [Panel, setPanel] = useState<ComponentType>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a press is another try
  useEffect(() => {
    if (Panel) return;
    loadPanel().then(
      (code) => setPanel(() => code.NotificationPanel),
      (error) => log.failure("Failed to load the notification panel:", error),
    );
  }, [Panel, isOpen]);
  return isOpen && Panel ? <Panel /> : null;
}
