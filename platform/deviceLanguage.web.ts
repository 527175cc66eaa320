/** `Intl` would load its calendar data first, which takes longer than anything else at the start. */
export const deviceLanguage = (): string => navigator.language;
