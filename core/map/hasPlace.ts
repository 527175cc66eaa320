import type { Position } from "platform/position.types";

/** A missing coordinate is 0, which would place the marker on the equator or off the coast of Africa. */
export const hasPlace = ({ latitude, longitude }: Position): boolean => latitude !== 0 && longitude !== 0;
