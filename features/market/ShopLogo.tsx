/*
 * Resolves the stored address of a shop's logo with `getMediaUrl` and shows it as a round emblem.
 */
import { getMediaUrl } from "core/api/media";
import { Emblem } from "core/ui/Emblem";
import Store from "lucide-react-native/icons/store";

interface Props {
  /** As stored on the server. */
  url: string;
  size: number;
}

export const ShopLogo = ({ url, size }: Props) => (
  <Emblem source={getMediaUrl(url)} icon={Store} size={size} isRound />
);
