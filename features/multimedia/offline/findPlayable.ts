import { mediaFiles } from "platform/mediaFiles";
import { multimediaOfflineService } from "./multimediaOfflineService";

/**
 * Where a player finds a sound or a video now. What this device keeps needs no line, and its files may have moved since
 * their address was written.
 */
export async function findPlayable(address: string): Promise<string> {
  const file = address.startsWith("file://") ? address : await findCopy(address);
  return (file && (await mediaFiles.find(file))) || address;
}

async function findCopy(address: string): Promise<string | undefined> {
  const tracks = await multimediaOfflineService.listOfflineTracks();
  return tracks.find(({ originalUrl }) => originalUrl === address)?.localPath;
}
