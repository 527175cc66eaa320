/*
 * Switches between the ads and the festivals under one shared header and add button. The section,
 * the tab and the search text are kept here and passed down, so they outlast a change of section.
 * The ads' filters live outside the component in `adFilters`, while those of the festivals come
 * from `useFestivalChoice`.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useLiveValue } from "core/liveValue";
import { open } from "core/navigation/open";
import { useUserId } from "core/session/UserProvider";
import { AddButton } from "core/ui/AddButton";
import { countFeedFilters, FestivalsSection, useFestivalChoice } from "features/festivals";
import { useEffect, useState } from "react";
import type { AdTab } from "../AdTabSwitcher";
import { adsKeys } from "../adsQueries";
import { adFilters, countFilters, noFilters } from "../filters/adFilters";
import { SaffronScreen } from "../SaffronScreen";
import { AdsSection } from "./AdsSection";
import { BoardHeader, type Section } from "./BoardHeader";

/** The list of ads, and beside it the festivals. */
export default function AdsScreen() {
  const { t } = useTranslation();
  const [section, setSection] = useState<Section>("ads");
  const [tab, setTab] = useState<AdTab>("looking");
  const [search, setSearch] = useState("");
  // The live value is undefined until filters are set, and `noFilters` stands in for it.
  const filters = useLiveValue(adFilters) ?? noFilters;
  const festivals = useFestivalChoice();
  // Submitting a search invalidates the keys that start with `adsKeys.all`, so the ads on screen
  // are loaded again even if the text is the same.
  const cache = useQueryClient();
  const userId = useUserId();
  // Only the cleanup does anything: leaving the screen clears the filters, which would otherwise
  // still apply at the next visit.
  useEffect(() => () => adFilters.set(undefined), []);

  const isAds = section === "ads";
  // Festival views other than the feed have no filters, so the header gets no `onFilter` and a
  // count of 0.
  const hasFilters = isAds || festivals.view === "feed";
  // The ads' filters open as a screen of their own, while for festivals a flag in their choice is
  // set.
  const openFilters = () => (isAds ? open("AdsFilters") : festivals.change({ isFiltering: true }));
  return (
    <SaffronScreen
      header={
        <BoardHeader
          section={section}
          onSection={setSection}
          search={search}
          onSearch={setSearch}
          onSubmit={() => void cache.invalidateQueries({ queryKey: adsKeys.all(userId) })}
          onFilter={hasFilters ? openFilters : undefined}
          filterCount={hasFilters ? (isAds ? countFilters(filters) : countFeedFilters(festivals.filters)) : 0}
        />
      }
    >
      <AddButton
        label={t("ads.createAd")}
        onPress={() => (isAds ? open("CreateAd") : open("CreateAd", { initialCategory: "events" }))}
      />
      {isAds ? (
        <AdsSection tab={tab} onTab={setTab} filters={filters} onFilters={adFilters.set} search={search} />
      ) : (
        <FestivalsSection choice={festivals} search={search} onClearSearch={() => setSearch("")} />
      )}
    </SaffronScreen>
  );
}
