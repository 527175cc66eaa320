/** Blurs what its parent covers. Place it first in there, below a translucent colour. */
export interface BlurProps {
  /** In points. */
  amount?: number;
  mode: "light" | "dark";
}
