import { Image } from "react-native";

/** URI of a built-in picture, for APIs that don't accept an imported one. */
export function getPictureAddress(picture: number): string {
  return Image.resolveAssetSource(picture).uri;
}
