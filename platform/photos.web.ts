/*
 * Lets the user choose or take photos through the browser's file dialog, then redraws each on a
 * canvas to reduce and re-encode it. `onChosen` runs between the two stages, before the slower
 * work begins. The results refer to blobs in memory by object URLs.
 */
import { chooseFiles } from "./chooseFiles";
import type { PhotoSize, PickedFile, PickPhotos } from "./files.types";

export const pickPhotos: PickPhotos = async ({ from, isSelfie, limit, onChosen, ...size }) => {
  const camera = isSelfie ? "user" : "environment";
  const files = await chooseFiles({
    accept: "image/*",
    multiple: limit > 1,
    capture: from === "camera" ? camera : undefined,
  });
  onChosen?.();
  const photos: PickedFile[] = [];
  // The dialog only distinguishes one file from several, so the limit is applied here: with a
  // limit of 3, a choice of five files loses the last two.
  for (const file of files.slice(0, limit)) photos.push(await shrink(file, size));
  return photos;
};

/** Re-encodes a photo in the wanted size. This also removes the location. */
async function shrink(file: File, { maxWidth, maxHeight, quality }: PhotoSize): Promise<PickedFile> {
  const photo = await createImageBitmap(file);
  // The stricter limit wins, and small photos keep their size: 800 × 600 with limits of 1600 gives
  // 1, not 2.
  const scale = Math.min(1, maxWidth / photo.width, maxHeight / photo.height);
  const canvas = document.createElement("canvas");
  canvas.width = Math.round(photo.width * scale);
  canvas.height = Math.round(photo.height * scale);
  const isPng = file.type === "image/png";
  const context = canvas.getContext("2d");
  if (context && !isPng) {
    context.fillStyle = "white"; // JPEG doesn't support transparency
    context.fillRect(0, 0, canvas.width, canvas.height);
  }
  context?.drawImage(photo, 0, 0, canvas.width, canvas.height);
  // Frees the decoded pixels at once, as the canvas has its own copy.
  photo.close();

  const [extension, type] = isPng ? ["png", "image/png"] : ["jpg", "image/jpeg"];
  // The quality only affects JPEG; browsers ignore it for PNG.
  const content = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, quality));
  if (!content) throw new Error("Failed to encode the photo");
  const name = file.name.replace(/\.\w+$/, "");
  return { uri: URL.createObjectURL(content), type, name: `${name}.${extension}`, size: content.size };
}
