import { mediaFiles } from "platform/mediaFiles";
import { multimediaOfflineService } from "./multimediaOfflineService";

/** Where a player finds a sound or a video now. What this device keeps needs no line. */
export const findPlayable = async (address: string): Promise<string> => (await findKept(address)) ?? address;

/** The file that this device keeps of an address, if it does. It may have moved since its own address was written. */
export async function findKept(address: string): Promise<string | undefined> {
  const file = address.startsWith("file://") ? address : await findCopy(address);
  return file && mediaFiles.find(file);
}

async function findCopy(address: string): Promise<string | undefined> {
  const tracks = await multimediaOfflineService.listOfflineTracks();
  return tracks.find(({ originalUrl }) => originalUrl === address)?.localPath;
}
