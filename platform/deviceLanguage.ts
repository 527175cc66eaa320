/** The device's locale: "en-GB". */
export const deviceLanguage = (): string => new Intl.DateTimeFormat().resolvedOptions().locale;
