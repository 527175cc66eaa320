/*
 * Chooses between the stored name of a folder and its translation by comparing id and name with
 * the built-in folders.
 */
import type { Translation } from "core/language/useTranslation";
import { DEFAULT_PORTAL_FOLDER_DEFINITIONS } from "../../layout/defaultLayout";
import type { PortalFolder } from "../../layout/portalLayout";
import { lockedFolder, openedFolder } from "../../layout/start/seekerFolder";

const builtInFolders = [...DEFAULT_PORTAL_FOLDER_DEFINITIONS, lockedFolder, openedFolder];

/** Returns the translated name of a built-in folder, until the user renames it. */
export function resolvePortalFolderName({ id, name }: PortalFolder, find: Translation["find"]): string {
  const builtIn = builtInFolders.find((folder) => folder.id === id);
  if (!builtIn) return name;
  // "folder-communication" looks up the key "communication", while the locked folder has a key of
  // its own. Without a text the built-in name is used.
  const key = id === lockedFolder.id ? "lockedAfterProfile" : id.replace("folder-", "");
  const text = find(`portal.folderLabels.${key}`) ?? builtIn.name;
  return name === builtIn.name ? text : name;
}
