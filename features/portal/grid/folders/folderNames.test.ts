/*
 * Checks that a built-in folder is translated only under its original name and that other folders
 * keep theirs.
 */
import { textsReady } from "core/language/i18n";
import { getTranslation } from "core/language/useTranslation";
import { writeLayout } from "../../layout/testLayouts";
import { resolvePortalFolderName } from "./folderNames";

beforeAll(textsReady);

/**
 * Serves as a template; each case replaces its id and name.
 */
const [folder] = writeLayout(["communication[chat]"]).pages[0]?.items ?? [];

test.each([
  ["folder-communication", "Общение", "Communication"],
  ["folder-seeker-locked", "Откроется после профиля", "Unlocks after profile"],
  // A custom name stays the same in every language.
  ["folder-communication", "Мои люди", "Мои люди"],
  ["folder-1767225600000", "Общение", "Общение"],
])("%s called %s is shown as %s in English", (id, name, shown) => {
  // Narrows the type for the compiler and fails early if the template is no folder.
  if (folder?.type !== "folder") throw new Error("The layout has no folder");
  expect(resolvePortalFolderName({ ...folder, id, name }, getTranslation("en").find)).toBe(shown);
});
