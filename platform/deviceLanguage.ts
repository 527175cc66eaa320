/** The language in which the device speaks to its owner: "en-GB". */
export const deviceLanguage = (): string => new Intl.DateTimeFormat().resolvedOptions().locale;
