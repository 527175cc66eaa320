import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { type FacetKind, labelFacet } from "./facets";

/** Returns a function that labels cities, languages and topics in the user's language. */
export function useFacetLabel(): (value: string, kind: FacetKind) => string {
  const translation = useTranslation();
  const names = usePlaceNames();
  return (value, kind) => labelFacet(value, kind, translation, names);
}
