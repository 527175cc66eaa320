import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { type FacetKind, labelFacet } from "./facets";

/** Names cities, languages and topics as the reader calls them. */
export function useFacetLabel(): (value: string, kind: FacetKind) => string {
  const translation = useTranslation();
  const names = usePlaceNames();
  return (value, kind) => labelFacet(value, kind, translation, names);
}
