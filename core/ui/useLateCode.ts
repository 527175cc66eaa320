import { textsReady } from "core/language/i18n";
import { log } from "core/log";
import { type ComponentType, useEffect, useState } from "react";
import { offerNewVersion } from "./offerNewVersion";

/**
 * A piece of the app whose code comes after the log-in: nothing until it is there. `load` stands outside the component,
 * and is called again until it succeeds.
 */
export function useLateCode<Props>(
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
          log.failure("Failed to load a piece of the app:", error);
          if (isOpen && failures === 0) void offerNewVersion();
          setFailures((count) => count + 1);
        },
      );
    // What nobody has opened yet would hold up the first screen.
    const timer = setTimeout(begin, isOpen && failures === 0 ? 0 : 2000);
    return () => clearTimeout(timer);
  }, [Piece, load, isOpen, failures]);
  return Piece;
}
