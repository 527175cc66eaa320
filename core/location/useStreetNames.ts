import { useUser } from "core/session/UserProvider";
import { type PlaceNames, usePlaceNames } from "./placeNames";

/** Tells where a cafe is, say. Its street alone says enough only in one's own city. */
export function useStreetNames(): PlaceNames["street"] {
  const names = usePlaceNames();
  const home = names.city(useUser().user?.city);
  return (place) => (place.address && names.city(place.city) === home ? place.address : names.street(place));
}
