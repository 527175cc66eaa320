/**
 * Six-digit hex colours, because glassLotus appends two more digits for alpha.
 */
export const palette = {
  saffron: "#FF9933",
  gold: "#F4C542",
  ember: "#E2551B",
  vermilion: "#C93A12",
};
