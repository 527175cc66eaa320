/** Blurs what is behind its parent. Place it as the first child, below a translucent colour. */
export interface BlurProps {
  /** In points. */
  amount?: number;
  mode: "light" | "dark";
}
