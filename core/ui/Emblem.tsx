import type { LucideIcon } from "lucide-react-native";
import { FillingPicture } from "./FillingPicture";
import { IconTile } from "./IconTile";

interface Props {
  /** Its picture's address. */
  source?: string | null;
  /** Stands there without a picture. */
  icon: LucideIcon;
  size: number;
  isRound?: boolean;
}

/** A small picture that stands for something: a shop, a cafe, what was ordered. */
export const Emblem = ({ source, ...tile }: Props) => (
  <IconTile {...tile}>{source ? <FillingPicture address={source} /> : null}</IconTile>
);
