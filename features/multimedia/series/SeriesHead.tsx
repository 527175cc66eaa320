/*
 * Draws what stands between the cover and the episodes: title, facts, description, season chips
 * and the episode count. It holds no state: the season comes in from SeriesDetailScreen, and a
 * press on a chip goes back there through onSeason, which leads to a new season here and new
 * episodes in the list.
 */
import { useTranslation } from "core/language/useTranslation";
import { ChipRow } from "core/ui/ChipRow";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { SeriesSeason, VideoSeries } from "../catalogue/mediaRecords";
import { Description } from "./Description";
import { SeriesFacts } from "./SeriesFacts";

interface Props {
  series: VideoSeries;
  /** The season whose episodes are shown. */
  season?: SeriesSeason;
  /**
   * Gets the season's own number, not its position in the list.
   */
  onSeason: (number: number) => void;
}

/** Title, description and seasons above the list of episodes. Overlaps the lower edge of the cover. */
export function SeriesHead({ series, season, onSeason }: Props) {
  const { t } = useTranslation();
  // The empty default serves the chips only. SeriesFacts gets the length from the record itself,
  // so that it sees undefined and not 0 while the seasons are unknown.
  const { title, description, seasons = [] } = series;
  // Chips appear from two seasons on, as one leaves nothing to choose. Their values are strings,
  // so season 2 goes in as "2" and comes back through Number as 2.
  return (
    <View style={styles.head}>
      <View style={styles.title}>
        <Text kind="display" isTitle lines={4} selectable>
          {title}
        </Text>
        <SeriesFacts series={series} seasons={series.seasons?.length} />
      </View>
      <Description text={description} />
      {season && seasons.length > 1 ? (
        <ChipRow
          options={seasons.map(({ number }) => ({
            value: String(number),
            title: t("multimedia.series.season", { number }),
          }))}
          value={String(season.number)}
          onChange={(number) => onSeason(Number(number))}
          solid
        />
      ) : null}
      <View style={styles.episodes}>
        <Text kind="heading">{t("multimedia.series.episodesTitle")}</Text>
        <Text kind="label" tone="secondary">
          {t("multimedia.series.episodeCount", { count: season?.episodes.length ?? 0 })}
        </Text>
      </View>
    </View>
  );
}

/**
 * The negative margin pulls the head 56 up, over the end of the picture.
 */
const styles = StyleSheet.create({
  head: { marginTop: -56, gap: 18 },
  title: { gap: 8 },
  episodes: { flexDirection: "row", alignItems: "baseline", justifyContent: "space-between", gap: 12 },
});
