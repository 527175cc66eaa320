/*
 * Shows the episodes of one season, with chips to switch when there are several. The list comes
 * from `series`, while `details` only decides what stands in for an empty one: the message that
 * there are no episodes once data has arrived, or else the state of the reading.
 */
import { useTranslation } from "core/language/useTranslation";
import { ChipRow } from "core/ui/ChipRow";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import Film from "lucide-react-native/icons/film";
import { type ComponentProps, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { VideoSeries } from "../catalogue/mediaRecords";
import { EpisodeRow } from "./EpisodeRow";

interface Props {
  series: VideoSeries;
  /** How the reading goes that brings them. */
  details: ComponentProps<typeof ReadState>["query"] & { data?: VideoSeries };
}

/** A season's episodes. Until somebody chooses another one, that is the first season. */
export function Episodes({ series, details }: Props) {
  const { t } = useTranslation();
  // Holds the season's number, not its index or object, so the choice survives when a refresh
  // replaces the series.
  const [chosen, setChosen] = useState<number>();
  const { seasons = [] } = series;
  // With seasons 1 and 2 and nothing chosen, the search finds none and season 1 is used, if it is
  // listed first. The same happens if the chosen season disappears; without any seasons the result
  // is undefined.
  const season = seasons.find(({ number }) => number === chosen) ?? seasons[0];
  // Missing seasons or episodes count as an empty list, so the heading then shows a count of 0,
  // also during loading.
  const episodes = season?.episodes ?? [];
  return (
    <>
      {season && seasons.length > 1 ? (
        <ChipRow
          options={seasons.map(({ number }) => ({
            value: String(number),
            title: t("multimedia.series.season", { number }),
          }))}
          value={String(season.number)}
          onChange={(number) => setChosen(Number(number))}
          solid
        />
      ) : null}
      <View style={styles.head}>
        <Text kind="title">{t("multimedia.series.episodesTitle")}</Text>
        <Text kind="label" tone="secondary">
          {t("multimedia.series.episodeCount", { count: episodes.length })}
        </Text>
      </View>
      {episodes.length > 0 ? (
        <View style={styles.list}>
          {episodes.map((episode) => (
            <EpisodeRow key={episode.id} episode={episode} series={series} />
          ))}
        </View>
      ) : details.data ? (
        <Empty icon={Film} title={t("multimedia.series.noEpisodes")} />
      ) : (
        <ReadState query={details} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "baseline", justifyContent: "space-between", gap: 12 },
  list: { gap: 10 },
});
