/*
 * Builds the organisation names to choose from, merging built-in traditions with names read from
 * the server and the profile's own.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { DATING_TRADITIONS } from "features/account";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";

const traditions: string[] = DATING_TRADITIONS.filter((tradition) => tradition !== "Other");

/** Options for the preacher's organisation: known traditions, and names used in other profiles. */
export function useOrganizations(own: string, isNew: boolean): string[] {
  const { language } = useTranslation();
  const { data } = useRead({
    queryKey: [...channelsKeys.all(useUserId()), "facets"],
    queryFn: () => channelService.getSadhuSangaFacets(),
    enabled: !isNew,
  });
  if (isNew) return traditions;
  const named = data?.mathas.map(({ value }) => value) ?? [];
  // The Set drops duplicates and keeps insertion order, so the first tradition stays on top while
  // the rest is sorted for the user's language. Traditions B and D, names A and D and own name C
  // give B, A, C, D.
  const [first, ...others] = new Set([...traditions, ...named, own].filter(Boolean));
  return first ? [first, ...others.sort(new Intl.Collator(language).compare)] : [];
}
