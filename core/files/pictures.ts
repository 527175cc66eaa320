import type { PickedFile } from "platform/files.types";

/** What a form holds of a picture: the address of one that the server has, or a photo that was just picked. */
export type Picture = string | PickedFile;

const addresses = new WeakMap<PickedFile, string>();

/**
 * Gives the picture's address on the server. Another try sends no photo again, and so is the same request as before: a shop
 * whose answer got lost isn't opened twice.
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

/** Where the server has it, if it is a photo that was sent. */
export const findAddress = (value: unknown): string | undefined => addresses.get(value as PickedFile);

/** As a record names it. A photo that hasn't been sent yet is known by its place on the device. */
export const addressOf = (picture: Picture): string =>
  typeof picture === "string" ? picture : (findAddress(picture) ?? picture.uri);
