import type { File } from "expo-file-system";

/** Lends a copy of a file, with its proper name, for as long as `use` needs it. `uri` may lie on a server. */
export async function withTemporaryCopy<Result>(
  { uri, name }: { uri: string; name: string },
  onProgress: ((done: number) => void) | undefined,
  use: (copy: File) => Promise<Result>,
): Promise<Result> {
  const { Directory, File, Paths } = await import("expo-file-system");
  const folder = new Directory(Paths.cache, `copy_${Date.now()}`);
  folder.create();
  try {
    const copy = new File(folder, name);
    if (/^https?:/i.test(uri)) {
      await File.downloadFileAsync(uri, copy, {
        // The size is -1 while the server doesn't tell it.
        onProgress: ({ bytesWritten, totalBytes }) => onProgress?.(Math.max(0, bytesWritten / totalBytes)),
      });
    } else {
      await new File(uri).copy(copy);
    }
    return await use(copy);
  } finally {
    folder.delete();
  }
}
