import type { Position } from "platform/position.types";

/** Where a coordinate is missing stands 0: on the map it would lie on the equator, or off Africa. */
export const hasPlace = ({ latitude, longitude }: Position): boolean => latitude !== 0 && longitude !== 0;
