/*
 * Stores media in a folder of the app's documents. `keep` downloads to the cache, checks the
 * beginning of the file and only then moves it to that folder. `find` and `remove` take just the
 * name from a path and let `place` build the current location.
 */
import type { MediaFiles } from "./mediaFiles.types";
import { beginning, DownloadRefused, lastPart, mediaFolder, refusePage } from "./mediaFolder";

async function place(name: string) {
  const { Directory, File, Paths } = await import("expo-file-system");
  const folder = new Directory(Paths.document, mediaFolder);
  // Does nothing if the folder exists, so each method can call `place` without checking.
  folder.create({ idempotent: true, intermediates: true });
  return new File(folder, name);
}

export const mediaFiles: MediaFiles = {
  async keep(address, name, onProgress) {
    const { File, Paths } = await import("expo-file-system");
    // If the app is closed during the download, the system clears the incomplete file from the cache.
    const growing = new File(Paths.cache, name);
    try {
      const task = File.createDownloadTask(address, growing, {
        onProgress({ bytesWritten, totalBytes }) {
          // Without a known total there is no progress to report.
          if (totalBytes > 0) onProgress?.(bytesWritten / totalBytes);
        },
      });
      const file = await task.downloadAsync();
      if (!file) throw new Error("The download was interrupted");
      const content = growing.open();
      const start = content.readBytes(beginning);
      content.close();
      refusePage(start);
      const target = await place(name);
      await growing.move(target);
      return { path: decodeURI(target.uri.replace(/^file:\/\//, "")), size: target.size };
    } catch (error) {
      if (growing.exists) growing.delete();
      // The status is only found in the error's text. Errors without one are passed on unchanged.
      const [, status] = String(error).match(/HTTP (\d{3})/) ?? [];
      throw status ? new DownloadRefused(Number(status)) : error;
    }
  },

  async find(path) {
    const file = await place(lastPart(path));
    return file.exists ? file.uri : undefined;
  },

  async remove(path) {
    const file = await place(lastPart(path));
    if (file.exists) file.delete();
  },
};
