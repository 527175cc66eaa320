import type { ReactNode } from "react";

export interface LayerProps {
  /** Called by the phone's own way back, and by Escape. */
  onClose: () => void;
  /** Doesn't fade in: what stands in it comes by a movement of its own. */
  isStill?: boolean;
  children: ReactNode;
}
