export { libraryService } from "./libraryService";
export type { ScriptureBook, ScriptureChapter, ScriptureVerse } from "./scripture";
