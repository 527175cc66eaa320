import type { ReactNode } from "react";

export interface LayerProps {
  /** Called by the phone's or the browser's way back, and by Escape. Answers `false` when it asks the person first. */
  onClose: () => unknown;
  /** Too much would be lost by a key. */
  staysOnEscape?: boolean;
  /** Doesn't fade in: what stands in it comes by a movement of its own. */
  isStill?: boolean;
  /** On its way out by a movement of its own: the way back passes it by. */
  isLeaving?: boolean;
  children: ReactNode;
}
