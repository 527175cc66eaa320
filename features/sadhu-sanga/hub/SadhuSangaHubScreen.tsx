/*
 * Holds the filters of the section's home and feeds them to the directory and the seminars. The
 * preachers are the items of a paged list, and everything else sits in its header, so it scrolls
 * along with them. Broadcasts are picked from the same directory data, so they follow the filters
 * without a request of their own. During a text search the header shrinks to the search field, the
 * facet buttons and the directory's heading.
 */
import { useTranslation } from "core/language/useTranslation";
import { PagedList } from "core/ui/PagedList";
import { SearchField } from "core/ui/SearchField";
import { Empty } from "core/ui/states";
import Sparkles from "lucide-react-native/icons/sparkles";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { SadhuSangaLayout, spaceBelow } from "../frame/SadhuSangaLayout";
import { findLives } from "../live/findLives";
import { useFacets } from "../sangaQueries";
import { useTraditionHint } from "../useTraditionHint";
import { DirectoryHeader } from "./DirectoryHeader";
import { FacetButtons } from "./FacetButtons";
import { Features } from "./Features";
import { Lives } from "./Lives";
import { PreacherCard } from "./PreacherCard";
import { Recommended } from "./Recommended";
import { Seminars } from "./Seminars";
import { noFilters, useDirectory } from "./useDirectory";
import { useHubSeminars } from "./useHubSeminars";
import { Welcome } from "./Welcome";

/** Home of the preachers' section: broadcasts, seminars and the directory. */
export default function SadhuSangaHubScreen() {
  const { t } = useTranslation();
  const [filters, setFilters] = useState(noFilters);
  const facets = useFacets();
  const { directory, recommended } = useDirectory(filters);
  const seminars = useHubSeminars(filters);
  // Just the text counts: choosing a city, language or topic leaves the other blocks in place.
  const isSearching = filters.search !== "";
  // True before the first answer, and also while the previous filters' preachers stand in as
  // placeholder data. The list then gets no items and `isPending`, so old preachers don't pass for
  // the result of the new filters. The broadcasts still use the old data meanwhile.
  const isNew = directory.isPlaceholderData || directory.isPending;
  // The first of these is also the target of the broadcast shortcut, so the shortcut and the list
  // below agree.
  const lives = findLives(directory.data ?? [], 3);
  // Merges into the latest state instead of the rendered `filters`, so two changes in quick
  // succession both survive.
  const change = (changes: Partial<typeof filters>) => setFilters((now) => ({ ...now, ...changes }));
  // Replaces the directory's own `refetch` in the list's query, so one refresh also renews the
  // recommendations and facets. For this it has to come after the spread.
  const refetch = () => Promise.all([directory.refetch(), recommended.refetch(), facets.refetch()]);
  return (
    <SadhuSangaLayout tab="home" subtitle={t("portal.sadhuSangaHub.subtitle")}>
      <PagedList
        query={{ ...directory, isPending: isNew, refetch }}
        items={isNew ? undefined : directory.data}
        renderItem={(channel) => <PreacherCard channel={channel} />}
        gap={12}
        endSpace={spaceBelow}
        empty={<NobodyFound />}
        header={
          <View style={styles.top}>
            <SearchField
              value={filters.search}
              onSearch={(search) => change({ search })}
              placeholder={t("portal.sadhuSangaHub.searchPlaceholder")}
            />
            {isSearching ? null : (
              <>
                <Welcome />
                <Features live={lives[0]} seminar={seminars.shown?.[0]} preacher={directory.data?.[0]} />
              </>
            )}
            <FacetButtons filters={filters} facets={facets} onChange={change} />
            {isSearching ? null : (
              <>
                <Lives query={directory} lives={lives} />
                <Seminars {...seminars} />
                {isNew ? null : <Recommended items={recommended.data} />}
              </>
            )}
            {directory.data && !isNew ? (
              <DirectoryHeader isSearching={isSearching} count={directory.data.length} />
            ) : null}
          </View>
        }
      />
    </SadhuSangaLayout>
  );
}

/**
 * An empty result has two explanations. With the hint from `useTraditionHint` the texts are
 * `listEmpty` and `fillMath`, otherwise `notFound` and `tryFilters`.
 */
function NobodyFound() {
  const { t } = useTranslation();
  const isHinted = useTraditionHint();
  return (
    <Empty
      icon={Sparkles}
      title={t(`portal.sadhuSangaHub.empty.${isHinted ? "listEmpty" : "notFound"}`)}
      body={t(`portal.sadhuSangaHub.empty.${isHinted ? "fillMath" : "tryFilters"}`)}
    />
  );
}

const styles = StyleSheet.create({ top: { gap: 18 } });
