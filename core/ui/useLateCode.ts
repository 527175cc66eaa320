import { textsReady } from "core/language/i18n";
import { log } from "core/log";
import { type ComponentType, useEffect, useState } from "react";

/**
 * A piece of the app whose code comes after the log-in: nothing until it is there. `load` stands outside the component,
 * and is called again at a press (`isOpen`) if it failed.
 */
export function useLateCode<Props>(
  load: () => Promise<ComponentType<Props>>,
  isOpen: boolean,
): ComponentType<Props> | undefined {
  const [Piece, setPiece] = useState<ComponentType<Props>>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a press is another try
  useEffect(() => {
    if (Piece) return;
    Promise.all([load(), textsReady()]).then(
      ([loaded]) => setPiece(() => loaded),
      (error) => log.failure("Failed to load a piece of the app:", error),
    );
  }, [Piece, load, isOpen]);
  return Piece;
}
