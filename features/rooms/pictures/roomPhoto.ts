import type { FilePart } from "platform/formData.types";

/** Rooms show their picture small. */
export const roomPhotoSize = { maxWidth: 1024, maxHeight: 1024, quality: 0.6 };

/** A photo under the name that its address ends with. Servers look into the file to know what it is. */
export function namePhoto(uri: string): FilePart {
  const name = uri.split("/").at(-1) || "room-image.jpg";
  const [, extension = "jpeg"] = /\.(\w+)$/.exec(name) ?? [];
  return { uri, name, type: `image/${extension}` };
}
