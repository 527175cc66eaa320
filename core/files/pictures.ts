import type { PickedFile } from "platform/files.types";

/** A picture in a form: the URL of a stored one, or a photo that was just picked. */
export type Picture = string | PickedFile;

const addresses = new WeakMap<PickedFile, string>();

/**
 * Uploads a picture once and returns its URL. A retry reuses the URL, so its request is identical to the first and
 * doesn't create a second record.
 */
export async function storePicture<Address extends string | undefined>(
  picture: Picture,
  upload: (photo: PickedFile) => Promise<Address>,
): Promise<string | Address> {
  if (typeof picture === "string") return picture;
  const address = addresses.get(picture) ?? (await upload(picture));
  if (address) addresses.set(picture, address);
  return address;
}

/** The URL of a photo that was already uploaded, else undefined. */
export const findAddress = (value: unknown): string | undefined => addresses.get(value as PickedFile);

/** The URL, or the local URI of a photo that isn't uploaded yet. */
export const addressOf = (picture: Picture): string =>
  typeof picture === "string" ? picture : (findAddress(picture) ?? picture.uri);
