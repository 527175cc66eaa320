import type { FilePart } from "platform/formData.types";

/** Small, as rooms show their picture small. */
export const roomPhotoSize = { maxWidth: 1024, maxHeight: 1024, quality: 0.6 };

/** Names a photo after its URI. Servers detect the real type from its content. */
export function namePhoto(uri: string): FilePart {
  const name = uri.split("/").at(-1) || "room-image.jpg";
  const [, extension = "jpeg"] = /\.(\w+)$/.exec(name) ?? [];
  return { uri, name, type: `image/${extension}` };
}
