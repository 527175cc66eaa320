import type { ReactNode } from "react";

export interface LayerProps {
  /** Called when the user goes back or presses Escape. Returns `false` if the user has to confirm first. */
  onClose: () => unknown;
  /** Ignores Escape, where too much would be lost. */
  staysOnEscape?: boolean;
  /** No fade-in, as the content has an animation of its own. */
  isStill?: boolean;
  /** The closing animation is running: going back ignores the layer. */
  isLeaving?: boolean;
  children: ReactNode;
}
