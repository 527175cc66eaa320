/** Phones have no page. */
export function setPageLanguage(_language: string): void {}
