import { getMediaUrl } from "core/api/media";
import { Text } from "core/ui/Text";
import { Image } from "expo-image";
import { ROOM_IMAGE_EMOJI } from "./roomImages";

interface Props {
  /** `imageUrl` of the room. Without one, a default emoji is shown. */
  imageUrl: string;
  /** Size of the tile, which a photo fills. */
  size: number;
}

export function RoomPicture({ imageUrl, size }: Props) {
  const emoji = ROOM_IMAGE_EMOJI[imageUrl || "general"];
  if (emoji) return <Text style={{ fontSize: size * 0.5, lineHeight: size * 0.65 }}>{emoji}</Text>;
  return <Image source={getMediaUrl(imageUrl)} style={{ width: size, height: size }} alt="" />;
}
