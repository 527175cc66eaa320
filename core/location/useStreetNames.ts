import { useUser } from "core/session/UserProvider";
import { type PlaceNames, usePlaceNames } from "./placeNames";

/** Formats addresses, e.g. of a cafe. The city is left out if it is the user's own. */
export function useStreetNames(): PlaceNames["street"] {
  const names = usePlaceNames();
  const home = names.city(useUser().user?.city);
  return (place) => (place.address && names.city(place.city) === home ? place.address : names.street(place));
}
