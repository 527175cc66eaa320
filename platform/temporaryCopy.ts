import type { File } from "expo-file-system";

/** Passes a temporary copy of a local or remote file, with the given name, to `use`. Deletes it afterwards. */
export async function withTemporaryCopy<Result>(
  { uri, name }: { uri: string; name: string },
  use: (copy: File) => Promise<Result>,
): Promise<Result> {
  const { Directory, File, Paths } = await import("expo-file-system");
  const folder = new Directory(Paths.cache, `copy_${Math.random().toString(36).slice(2)}`);
  folder.create();
  try {
    const copy = new File(folder, name);
    if (/^https?:/i.test(uri)) await File.downloadFileAsync(uri, copy);
    else await new File(uri).copy(copy);
    return await use(copy);
  } finally {
    folder.delete();
  }
}
