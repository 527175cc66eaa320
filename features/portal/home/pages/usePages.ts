/*
 * Holds the page shown by the portal and reports switches to a `SwitchLog` that is created once.
 * `start` runs before the state changes, `select` in the effect after it.
 */
import { useEffect, useState } from "react";
import { type PortalPageName, SwitchLog, type SwitchSource } from "./SwitchLog";

export type SwitchPage = (page: PortalPageName, source: SwitchSource, isAnimated?: boolean) => void;

/** State of the portal's pager. */
export function usePages(first: PortalPageName) {
  const [{ page, isAnimated }, show] = useState({ page: first, isAnimated: false });
  const [switches] = useState(() => new SwitchLog());
  useEffect(() => switches.select(page), [switches, page]);

  const switchPage: SwitchPage = (target, source, isAnimated = true) => {
    // Otherwise the log would wait for a `select` that the unchanged page never triggers.
    if (target === page) return;
    switches.start(target, source);
    show({ page: target, isAnimated });
  };
  return {
    page,
    /** Whether the page slides in or is shown at once. */
    isAnimated,
    switchPage,
    resetToGrid: () => show({ page: "portal", isAnimated: false }),
    markReady: (ready: PortalPageName) => switches.markReady(ready),
  };
}
