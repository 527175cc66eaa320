/*
 * Card for one episode: its number, title, duration and views. A press opens the video player with
 * the episode converted to a video. The series is passed along because that conversion needs it,
 * while the row itself shows nothing of it.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Clock from "lucide-react-native/icons/clock";
import Eye from "lucide-react-native/icons/eye";
import { StyleSheet, View } from "react-native";
import { Fact } from "../catalogue/Fact";
import { formatDuration } from "../catalogue/formatDuration";
import { PlayMark } from "../catalogue/marks";
import type { SeriesEpisode, VideoSeries } from "../catalogue/mediaRecords";
import { cleanTitle, toVideo } from "./seriesWords";

interface Props {
  episode: SeriesEpisode;
  series: VideoSeries;
}

export function EpisodeRow({ episode, series }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  // A duration or view count of 0 is treated as nothing to show, and its fact is left out below.
  const { number, duration, viewCount } = episode;
  const title = cleanTitle(episode, t);
  // The plain number goes in as `count`, which selects the plural form, and the formatted one as
  // `shown`, for display.
  const views = t("multimedia.tracks.views", { count: viewCount, shown: format.number(viewCount) });
  return (
    <Card onPress={() => open("VideoPlayer", { video: toVideo(episode, series, t) })} style={styles.row}>
      <View style={[styles.number, { backgroundColor: colors.accentSoft }]}>
        <Text kind="strong" tone="accent">
          {number}
        </Text>
      </View>
      <View style={styles.texts}>
        <Text kind="strong" lines={1}>
          {title}
        </Text>
        <View style={styles.facts}>
          {duration > 0 ? <Fact icon={Clock} title={formatDuration(duration)} /> : null}
          {viewCount > 0 ? <Fact icon={Eye} title={views} /> : null}
        </View>
      </View>
      <PlayMark />
    </Card>
  );
}

/**
 * `texts` takes the space left between the number and the play mark, so a long title is cut to one
 * line instead of pushing the mark out. The facts wrap on narrow screens.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, padding: 10 },
  number: { width: 48, height: 48, borderRadius: 12, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1, gap: 2 },
  facts: { flexDirection: "row", flexWrap: "wrap", columnGap: 12 },
});
