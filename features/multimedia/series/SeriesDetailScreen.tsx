/*
 * Shows one series with its cover, head and the episodes of one season. The record passed by the
 * route is drawn first and gives way to the loaded details, from which the season is picked on
 * every render. SeriesHead reports the chosen season number back, and scrolling the list tells
 * SeriesBar when the cover is gone.
 */
import { useTranslation } from "core/language/useTranslation";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { useTheme } from "core/ui/useTheme";
import Film from "lucide-react-native/icons/film";
import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useCatalogue } from "../catalogue/mediaQueries";
import type { VideoSeries } from "../catalogue/mediaRecords";
import { multimediaService } from "../catalogue/multimediaService";
import type { MultimediaRoutes } from "../routes";
import { EpisodeRow } from "./EpisodeRow";
import { coverShare, Hero } from "./Hero";
import { SeriesBar } from "./SeriesBar";
import { SeriesHead } from "./SeriesHead";

export default function SeriesDetailScreen({ series }: MultimediaRoutes["SeriesDetail"]) {
  // The key remounts the page for another series, so that the chosen season and the scroll state
  // don't carry over.
  return <SeriesPage key={series.id} known={series} />;
}

/** Shows the data from the list at once, and the details when they have loaded. */
function SeriesPage({ known }: { known: VideoSeries }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { height } = useWindowDimensions();
  // Holds a season number and not the season itself, so the choice survives when loaded details
  // replace the known record.
  const [chosen, setChosen] = useState<number>();
  // Set on every scroll report, but React renders again only when the boolean changes.
  const [isCoverGone, setCoverGone] = useState(false);
  const details = useCatalogue({
    name: "series",
    filter: { id: known.id },
    read: () => multimediaService.getSeriesDetails(known.id),
  });
  const series = details.data ?? known;
  // Falls back to the first season while nothing is chosen or the chosen number doesn't exist.
  // With seasons 1 and 2, undefined gives season 1 and 2 gives season 2.
  const season = series.seasons?.find(({ number }) => number === chosen) ?? series.seasons?.[0];
  return (
    <Screen backdrop={<View style={[styles.ground, { backgroundColor: colors.background }]} />}>
      <SeriesBar series={series} isOverText={isCoverGone} />
      <PagedList
        query={details}
        items={season?.episodes}
        renderItem={(episode) => <EpisodeRow episode={episode} series={series} />}
        onScroll={(offset) => setCoverGone(offset > height * coverShare - barHeight)}
        header={
          <View>
            <Hero picture={series.coverImageURL} />
            <SeriesHead series={series} season={season} onSeason={setChosen} />
          </View>
        }
        empty={<Empty icon={Film} title={t("multimedia.series.noEpisodes")} />}
      />
    </Screen>
  );
}

/**
 * Moves the switch of the bar up by this much: at a window height of 800 and a coverShare of 0.5
 * it would happen beyond 800 * 0.5 - 56 = 344.
 */
const barHeight = 56;

const styles = StyleSheet.create({ ground: { flex: 1 } });
