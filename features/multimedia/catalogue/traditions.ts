/** Traditions by which the catalogue can be filtered. Their names are in "multimedia.traditions.". */
export const MULTIMEDIA_MADH_OPTIONS = ["iskcon", "gaudiya", "srivaishnava", "zovad"] as const;

type MediaTradition = (typeof MULTIMEDIA_MADH_OPTIONS)[number];

/** One of them, or "" for all. */
export type TraditionChoice = MediaTradition | "";
