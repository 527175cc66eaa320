/*
 * Draws a `MediaPicture` as a square, with a radio as its icon for stations and a note otherwise.
 */
import Music from "lucide-react-native/icons/music";
import Radio from "lucide-react-native/icons/radio";
import { MediaPicture } from "../catalogue/MediaPicture";

interface Props {
  address?: string;
  /**
   * Side length; the icon gets 40 % of it, so 50 gives 20.
   */
  size: number;
  radius: number;
  isRadio?: boolean;
}

/** The picture of a sound, as a square. */
export const Artwork = ({ address, size, radius, isRadio }: Props) => (
  <MediaPicture
    picture={address}
    icon={isRadio ? Radio : Music}
    iconSize={size * 0.4}
    style={{ width: size, height: size, borderRadius: radius }}
  />
);
