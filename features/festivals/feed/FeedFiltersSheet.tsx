/*
 * Lets the reader choose the city, source and period of the feed. The choice is a draft inside the
 * sheet: chips and the reset button change only the draft, the apply button hands it to onApply,
 * and closing loses it, since FeedView then removes the sheet. The city chips come from a request
 * of their own, made with the search and the applied filters rather than with the draft.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { useRead } from "core/query/useRead";
import { useUser, useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Chip } from "core/ui/Chip";
import { Section } from "core/ui/Section";
import { Sheet } from "core/ui/Sheet";
import { areSame } from "core/words";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { FestivalPeriod, FestivalSource } from "../festivalRecords";
import { listCities } from "../festivals";
import { festivalsKey, festivalsService } from "../festivalsService";
import { type FeedFilters, noFeedFilters } from "../useFestivalChoice";

/**
 * The order here is the order of the chips. The literals also form the translation keys below. The
 * type check rejects an unknown name but doesn't notice a missing one, so a new source or period
 * must be added by hand.
 */
const sources = ["all", "ad", "sadhu"] as const satisfies FestivalSource[];
const periods = ["today", "7d", "30d", "upcoming"] as const satisfies FestivalPeriod[];

interface Props {
  filters: FeedFilters;
  search: string;
  onApply: (filters: FeedFilters) => void;
  onClose: () => void;
}

/** The filters of the feed. */
export function FeedFiltersSheet({ filters, search, onApply, onClose }: Props) {
  const { t } = useTranslation();
  // Takes the applied filters once, when the sheet opens. A later change of the prop doesn't reach
  // the draft.
  const [wanted, setWanted] = useState(filters);
  // Merges into the latest draft, so a chip names only its own field and two quick changes don't
  // undo each other.
  const change = (changes: Partial<FeedFilters>) => setWanted((now) => ({ ...now, ...changes }));
  return (
    <Sheet
      title={t("ads.festivals.feedFiltersTitle")}
      onClose={onClose}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("ads.filters.reset")} onPress={() => setWanted(noFeedFilters)} />
          <Button title={t("ads.filters.apply")} onPress={() => onApply(wanted)} />
        </ButtonRow>
      }
    >
      <Section title={t("ads.filters.city")}>
        <Cities value={wanted.city} onChange={(city) => change({ city })} filters={filters} search={search} />
      </Section>
      <Section title={t("ads.festivals.sourceLabel")}>
        <View role="radiogroup" style={styles.chips}>
          {sources.map((source) => (
            <Chip
              key={source}
              role="radio"
              title={t(`ads.festivals.source.${source}`)}
              selected={source === wanted.source}
              onPress={() => change({ source })}
            />
          ))}
        </View>
      </Section>
      <Section title={t("ads.festivals.periodLabel")}>
        <View role="radiogroup" style={styles.chips}>
          {periods.map((period) => (
            <Chip
              key={period}
              role="radio"
              title={t(`ads.festivals.period.${period}`)}
              selected={period === wanted.period}
              onPress={() => change({ period })}
            />
          ))}
        </View>
      </Section>
    </Sheet>
  );
}

interface CitiesProps extends Pick<Props, "filters" | "search"> {
  /**
   * The city of the draft, "" for all cities. The inherited filters are the applied ones.
   */
  value: string;
  onChange: (city: string) => void;
}

function Cities({ value, onChange, filters: { source, period }, search }: CitiesProps) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  const { user } = useUser();
  // The city is left out, so that the answer isn't narrowed to the one already chosen. The key
  // below contains this object, so another search, source or period has its own cached answer.
  const wanted = { search: search || undefined, source, period };
  const { data } = useRead({
    queryKey: [...festivalsKey(useUserId()), "cities", wanted],
    queryFn: () => festivalsService.getFestivalFacets({ ...wanted, includeSadhu: true }),
  });
  // Until the facets arrive, the chips are "all" and the user's own city, if there is one. That
  // city enters listCities first with a count of 0 and wins over the same city in the answer, so
  // its chip shows no number even if the answer counts 2 there.
  return (
    <ScrollView style={styles.cities} nestedScrollEnabled keyboardShouldPersistTaps="handled">
      <View role="radiogroup" style={styles.chips}>
        <Chip
          role="radio"
          title={t("ads.festivals.cityAll")}
          selected={value === ""}
          onPress={() => onChange("")}
        />
        {listCities(user?.city, data?.cities ?? []).map(({ value: city, count }) => (
          <Chip
            key={city}
            role="radio"
            title={count > 0 ? `${names.city(city)} (${count})` : names.city(city)}
            selected={areSame(city, value)}
            onPress={() => onChange(city)}
          />
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  cities: { maxHeight: 160 },
  chips: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
});
