/** The browser's bundler hands out addresses itself. */
export function getPictureAddress(picture: unknown): string {
  return (picture as { uri: string }).uri;
}
