/*
 * Lays out the short facts of a series in a row that wraps when it gets too narrow. Each fact is
 * left out when its value is missing, but the tests differ: an empty genre or a year of 0 is
 * hidden, whereas 0 seasons is still shown, because only undefined counts as unknown.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Calendar from "lucide-react-native/icons/calendar";
import Layers from "lucide-react-native/icons/layers";
import { StyleSheet, View } from "react-native";
import { Fact } from "../catalogue/Fact";
import type { VideoSeries } from "../catalogue/mediaRecords";

interface Props {
  /**
   * Picks just the fields it reads; the seasons come separately, so each caller decides what a
   * missing list means.
   */
  series: Pick<VideoSeries, "year" | "genre">;
  /** Number of seasons, undefined while unknown. */
  seasons?: number;
}

/** Row with year, seasons and genre. */
export function SeriesFacts({ series: { year, genre }, seasons }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.line}>
      {year ? <Fact icon={Calendar} title={String(year)} /> : null}
      {seasons === undefined ? null : (
        <Fact icon={Layers} title={t("multimedia.series.seasonCount", { count: seasons })} />
      )}
      {genre ? (
        <View style={[styles.genre, { backgroundColor: colors.accentSoft }]}>
          <Text kind="caption" tone="accent" lines={1}>
            {genre}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The genre may be as wide as the row at most, so a long one is cut to its single line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8, rowGap: 6 },
  genre: { paddingHorizontal: 10, paddingVertical: 2, borderRadius: 11, maxWidth: "100%" },
});
