/** Background colour for a missing avatar, derived from the name. */
export function stringToColor(name: string): string {
  let hash = 0;
  for (let at = 0; at < name.length; at++) hash = (name.charCodeAt(at) + Math.imul(hash, 31)) | 0;
  return `#${(hash & 0xffffff).toString(16).toUpperCase().padStart(6, "0")}`;
}
