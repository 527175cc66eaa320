import { mediaFiles } from "platform/mediaFiles";

/** Where a player finds a sound or a video now. Files of this device may have moved since their address was written. */
export async function findPlayable(address: string): Promise<string> {
  if (!address.startsWith("file://")) return address;
  return (await mediaFiles.find(address)) ?? address;
}
