/** Sets the page's language for screen readers, and prevents browsers from offering a translation. */
export function setPageLanguage(language: string): void {
  document.documentElement.lang = language;
}
