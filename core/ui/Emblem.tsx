import type { LucideIcon } from "lucide-react-native";
import { FillingPicture } from "./FillingPicture";
import { IconTile } from "./IconTile";

interface Props {
  /** URL of the picture. */
  source?: string | null;
  /** Shown if there is no picture. */
  icon: LucideIcon;
  size: number;
  isRound?: boolean;
}

/** Small picture of a shop, a cafe, an ordered item etc., with an icon as fallback. */
export const Emblem = ({ source, ...tile }: Props) => (
  <IconTile {...tile}>{source ? <FillingPicture address={source} /> : null}</IconTile>
);
