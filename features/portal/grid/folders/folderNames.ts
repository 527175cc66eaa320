import type { Translation } from "core/language/useTranslation";
import { DEFAULT_PORTAL_FOLDER_DEFINITIONS } from "../../layout/defaultLayout";
import type { PortalFolder } from "../../layout/portalLayout";
import { lockedFolder, openedFolder } from "../../layout/start/seekerFolder";

const builtInFolders = [...DEFAULT_PORTAL_FOLDER_DEFINITIONS, lockedFolder, openedFolder];

/** The app's own folders are called by their names in the person's language, until the person renames them. */
export function resolvePortalFolderName({ id, name }: PortalFolder, find: Translation["find"]): string {
  const builtIn = builtInFolders.find((folder) => folder.id === id);
  if (!builtIn) return name;
  const key = id === lockedFolder.id ? "lockedAfterProfile" : id.replace("folder-", "");
  const text = find(`portal.folderLabels.${key}`) ?? builtIn.name;
  return name === builtIn.name ? text : name;
}
