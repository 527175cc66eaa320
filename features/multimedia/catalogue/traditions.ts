/** The traditions by which the lists of the catalogue are narrowed. */
export const MULTIMEDIA_MADH_OPTIONS = [
  { id: "iskcon", label: "ISKCON" },
  { id: "gaudiya", label: "Gaudiya" },
  { id: "srivaishnava", label: "Sri Vaishnava" },
  { id: "zovad", label: "Zovad" },
] as const;

export type MultimediaMadh = (typeof MULTIMEDIA_MADH_OPTIONS)[number]["id"];
