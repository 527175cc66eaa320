import { textsReady } from "core/language/i18n";
import { log } from "core/log";
import { type ComponentType, useEffect, useState } from "react";
import { offerNewVersion } from "./offerNewVersion";

/**
 * A component whose code loads after the log-in; undefined until then. `load` must be defined outside of the component,
 * and is retried until it succeeds.
 */
export function useLazyComponent<Props>(
  load: () => Promise<ComponentType<Props>>,
  isOpen: boolean,
): ComponentType<Props> | undefined {
  const [Piece, setPiece] = useState<ComponentType<Props>>();
  const [failures, setFailures] = useState(0);
  useEffect(() => {
    if (Piece) return;
    const begin = () =>
      void Promise.all([load(), textsReady()]).then(
        ([loaded]) => setPiece(() => loaded),
        (error) => {
          log.failure("Failed to load a component:", error);
          if (isOpen && failures === 0) void offerNewVersion();
          setFailures((count) => count + 1);
        },
      );
    // Code that isn't needed yet waits, to not delay the first screen.
    const timer = setTimeout(begin, isOpen && failures === 0 ? 0 : 2000);
    return () => clearTimeout(timer);
  }, [Piece, load, isOpen, failures]);
  return Piece;
}
