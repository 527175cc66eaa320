export { FlashList, type FlashListRef } from "@shopify/flash-list";

/** The fast list runs everywhere the app does; a build may still leave it out of a feature. */
export const shouldUseFlashList = (isWanted = true): boolean => isWanted;
