/*
 * Keeps chosen photos in the app's document folder, named after their owner and the time of
 * copying. They are found again by file name alone, as the folder's own path may change.
 */
import { Directory, File, Paths } from "expo-file-system";
import type { WallpaperFiles } from "./wallpaperFiles.types";

const folder = "wallpapers";
const open = () => new Directory(Paths.document, folder);

export const wallpaperFiles: WallpaperFiles = {
  async keep({ uri, name }, owner, settings) {
    const copies = open();
    copies.create({ idempotent: true, intermediates: true });
    // The hyphen keeps user 1 from deleting the files of user 12.
    for (const file of copies.list())
      if (file.name.startsWith(`${owner}-`) && !settings.includes(file.name)) file.delete();
    const extension = name.split(".").at(-1);
    const copy = new File(copies, `${owner}-${Date.now()}.${extension}`);
    await new File(uri).copy(copy);
    return copy.uri;
  },

  find(address) {
    const [, name] = new RegExp(`/${folder}/([^/]+)$`).exec(address) ?? [];
    return name ? new File(open(), name).uri : address;
  },
};
