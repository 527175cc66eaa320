/** In browsers, an imported picture already contains its URL. */
export function getPictureAddress(picture: unknown): string {
  return (picture as { uri: string }).uri;
}
