import { useEffect, useState } from "react";
import { type PortalPageName, SwitchLog, type SwitchSource } from "./SwitchLog";

export type SwitchPage = (page: PortalPageName, source: SwitchSource, isAnimated?: boolean) => void;

/** Which of its two pages the portal shows. */
export function usePages(first: PortalPageName) {
  const [{ page, isAnimated }, show] = useState({ page: first, isAnimated: false });
  const [switches] = useState(() => new SwitchLog());
  useEffect(() => switches.select(page), [switches, page]);

  const switchPage: SwitchPage = (target, source, isAnimated = true) => {
    if (target === page) return;
    switches.start(target, source);
    show({ page: target, isAnimated });
  };
  return {
    page,
    /** Whether it moves into its place, and doesn't just stand there. */
    isAnimated,
    switchPage,
    resetToGrid: () => show({ page: "portal", isAnimated: false }),
    markReady: (ready: PortalPageName) => switches.markReady(ready),
  };
}
