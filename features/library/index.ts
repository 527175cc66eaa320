export { lastRead, type ReadingPlace } from "./lastRead";
export { libraryService } from "./libraryService";
export { changeSize, readerFontBold, readerFontSize, toOfferedSize } from "./readerFont";
export type { ScriptureBook, ScriptureChapter, ScriptureVerse } from "./scripture";
