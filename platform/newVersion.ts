/** On phones all code is part of the app. */
export const isPageOutdated = async (): Promise<boolean> => false;
