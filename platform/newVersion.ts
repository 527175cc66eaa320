/** A phone has all code with the app. */
export const isPageOutdated = async (): Promise<boolean> => false;
