/*
 * Lists the series as a grid of cards and narrows them while the user types. The whole list is
 * loaded once through useCatalogue, and searchSeries filters it on the device, so typing changes
 * no part of the query. A press on a card passes the record on to the detail screen, which can
 * show it before its own request has finished.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Field } from "core/ui/Field";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { useColumns } from "core/ui/useColumns";
import Film from "lucide-react-native/icons/film";
import Search from "lucide-react-native/icons/search";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useCatalogue } from "../catalogue/mediaQueries";
import { multimediaService } from "../catalogue/multimediaService";
import { SeriesCard } from "./SeriesCard";
import { SeriesSkeletons } from "./SeriesSkeletons";
import { searchSeries } from "./seriesWords";

/** All series, with a search field. */
export default function SeriesScreen() {
  const { t } = useTranslation();
  const [words, setWords] = useState("");
  // getSeries is handed over without its object, so it must work without "this".
  const series = useCatalogue({
    name: "seriesList",
    read: multimediaService.getSeries,
  });
  // Items stay undefined until data is there, which keeps "not loaded" apart from "nothing
  // matches". When nothing is left to show, the text depends on both words and data: "zz" typed
  // over five series says that nothing was found, but over an empty catalogue it says that there
  // are no series.
  return (
    <Screen title={t("multimedia.series.title")} variant="media">
      <View style={styles.search}>
        <Field
          icon={Search}
          value={words}
          onChange={setWords}
          placeholder={t("multimedia.series.search")}
          returnKeyType="search"
          isClearable
        />
      </View>
      <PagedList
        query={series}
        items={series.data && searchSeries(series.data, words)}
        columns={useColumns()}
        gap={14}
        renderItem={(one) => (
          <SeriesCard series={one} onPress={() => open("SeriesDetail", { series: one })} />
        )}
        loading={<SeriesSkeletons />}
        empty={
          <Empty
            icon={Film}
            title={t(words && series.data?.length ? "common.nothingFound" : "multimedia.series.empty")}
          />
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ search: { paddingHorizontal: 16, paddingVertical: 8 } });
