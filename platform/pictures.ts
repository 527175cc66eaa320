import { Image } from "react-native";

/** Where a picture that comes with the app lies, for whatever wants an address instead of the picture itself. */
export function getPictureAddress(picture: number): string {
  return Image.resolveAssetSource(picture).uri;
}
