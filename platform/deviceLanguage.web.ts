/** `Intl` would load its calendars to answer this, which takes longer than anything else at the start. */
export const deviceLanguage = (): string => navigator.language;
