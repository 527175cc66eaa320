/*
 * Takes a photo with the camera or opens the photo library, then re-encodes what was picked.
 * Control passes from the permission to the system's sheet, then `onChosen`, the optional copy in
 * the library, and finally `shrink`. The results are new files, in the order of the picked ones.
 */
import type { ImagePickerAsset } from "expo-image-picker";
import type { PhotoSize, PickedFile, PickPhotos } from "./files.types";
import { systemSheet } from "./systemSheet";

export const pickPhotos: PickPhotos = async ({ from, isSelfie, keepsShot, limit, onChosen, ...size }) => {
  const native = await import("expo-image-picker");
  if (from === "camera" && !(await native.requestCameraPermissionsAsync()).granted) return "refused";
  const open = from === "camera" ? native.launchCameraAsync : native.launchImageLibraryAsync;
  const sheet = open({
    mediaTypes: ["images"],
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    cameraType: isSelfie ? native.CameraType.front : native.CameraType.back,
  });
  const { assets } = await systemSheet.follow(sheet);
  // A cancelled sheet has null `assets`: this still runs, and the result is an empty list.
  onChosen?.();
  // Comes before shrinking, so that the library receives the photo as the camera delivered it.
  if (from === "camera" && keepsShot && assets?.[0]) await keepShot(assets[0].uri);
  const photos: PickedFile[] = [];
  // One at a time: old phones don't have enough memory for several decoded photos.
  for (const photo of assets ?? []) photos.push(await shrink(photo, size));
  return photos;
};

async function keepShot(uri: string): Promise<void> {
  try {
    const { Asset, requestPermissionsAsync } = await import("expo-media-library");
    // `true` requests permission for adding photos only, not for reading the library.
    if ((await requestPermissionsAsync(true)).granted) await Asset.create(uri);
  } catch {
    // The app can use the photo all the same.
  }
}

/** Re-encodes a photo in the wanted size, in a format that every device supports. This also removes the location. */
async function shrink(
  photo: ImagePickerAsset,
  { maxWidth, maxHeight, quality }: PhotoSize,
): Promise<PickedFile> {
  const [{ ImageManipulator, SaveFormat }, { File }] = await Promise.all([
    import("expo-image-manipulator"),
    import("expo-file-system"),
  ]);
  // The 1 prevents enlarging. For 4000 × 3000 pixels and limits of 1600 × 1600, the minimum of 1,
  // 0.4 and 0.53 is 0.4, which gives 1600 × 1200.
  const scale = Math.min(1, maxWidth / photo.width, maxHeight / photo.height);
  const work = ImageManipulator.manipulate(photo.uri);
  // The height follows from the width, which preserves the proportions.
  if (scale < 1) work.resize({ width: Math.round(photo.width * scale) });
  const image = await work.renderAsync();
  const isPng = photo.mimeType === "image/png";
  const { uri } = await image.saveAsync({
    format: isPng ? SaveFormat.PNG : SaveFormat.JPEG,
    compress: quality,
  });
  work.release();
  image.release();

  // `||` also replaces a name that is empty without its extension, such as `.jpg`.
  const name = photo.fileName?.replace(/\.\w+$/, "") || `photo_${Date.now()}`;
  const [extension, type] = isPng ? ["png", "image/png"] : ["jpg", "image/jpeg"];
  return { uri, type, name: `${name}.${extension}`, size: new File(uri).size };
}
