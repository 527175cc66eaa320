/** Tells screen readers how to speak, and browsers that nothing needs to be translated. */
export function setPageLanguage(language: string): void {
  document.documentElement.lang = language;
}
