/** The traditions by which the lists of the catalogue are narrowed. Their names stand in the dictionaries. */
export const MULTIMEDIA_MADH_OPTIONS = ["iskcon", "gaudiya", "srivaishnava", "zovad"] as const;

type MultimediaMadh = (typeof MULTIMEDIA_MADH_OPTIONS)[number];

/** One of them, or "" for all. */
export type MadhChoice = MultimediaMadh | "";
