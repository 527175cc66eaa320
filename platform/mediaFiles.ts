import type { MediaFiles } from "./mediaFiles.types";
import { beginning, DownloadRefused, lastPart, mediaFolder, refusePage } from "./mediaFolder";

async function place(name: string) {
  const { Directory, File, Paths } = await import("expo-file-system");
  const folder = new Directory(Paths.document, mediaFolder);
  folder.create({ idempotent: true, intermediates: true });
  return new File(folder, name);
}

export const mediaFiles: MediaFiles = {
  async keep(address, name, onProgress) {
    const { File } = await import("expo-file-system");
    const target = await place(name);
    try {
      const task = File.createDownloadTask(address, target, {
        onProgress({ bytesWritten, totalBytes }) {
          if (totalBytes > 0) onProgress?.(bytesWritten / totalBytes);
        },
      });
      const file = await task.downloadAsync();
      if (!file) throw new Error("The download was interrupted");
      const content = target.open();
      const start = content.readBytes(beginning);
      content.close();
      refusePage(start);
      return { path: decodeURI(file.uri.replace(/^file:\/\//, "")), size: file.size };
    } catch (error) {
      if (target.exists) target.delete();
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
