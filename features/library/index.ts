export { useBooks } from "./books/useBooks";
export { chaptersQuery } from "./libraryQueries";
export { libraryService } from "./libraryService";
export { lastRead } from "./reader/lastRead";
export { changeSize, readerFontBold, readerFontSize, toOfferedSize } from "./reader/readerFont";
export { getBookTitle, type ScriptureBook, type ScriptureChapter, type ScriptureVerse } from "./scripture";
