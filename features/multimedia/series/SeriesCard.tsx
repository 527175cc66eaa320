/*
 * Shows a series as a pressable card: the poster on top, then the title and a row of facts. A
 * featured series also gets a label laid over its poster. The poster's shape is exported because
 * the loading placeholders in SeriesSkeletons use it too, so both keep the same proportions.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { PictureLabel } from "core/ui/PictureLabel";
import { Text } from "core/ui/Text";
import { inkOnBright, useTheme } from "core/ui/useTheme";
import Film from "lucide-react-native/icons/film";
import { StyleSheet, View } from "react-native";
import { MediaPicture } from "../catalogue/MediaPicture";
import type { VideoSeries } from "../catalogue/mediaRecords";
import { SeriesFacts } from "./SeriesFacts";

interface Props {
  series: VideoSeries;
  onPress: () => void;
}

/** Card of a series with its poster. */
export function SeriesCard({ series, onPress }: Props) {
  const { t } = useTranslation();
  const { brand } = useTheme();
  // The list of seasons may be missing, and the card then counts 0 seasons; SeriesHead leaves the
  // count out in that case.
  const { title, coverImageURL, isFeatured } = series;
  return (
    <Card onPress={onPress} style={styles.card}>
      <MediaPicture picture={coverImageURL} icon={Film} iconSize={44} style={posterShape}>
        {isFeatured ? (
          <PictureLabel
            text={t("multimedia.series.top")}
            ground={brand.colors.secondary}
            ink={inkOnBright}
            style={styles.top}
          />
        ) : null}
      </MediaPicture>
      <View style={styles.texts}>
        <Text kind="strong" lines={2}>
          {title}
        </Text>
        <SeriesFacts series={series} seasons={series.seasons?.length ?? 0} />
      </View>
    </Card>
  );
}

/** Posters are 1.4 times as high as wide. */
export const posterShape = { aspectRatio: 1 / 1.4 };

/**
 * Without padding the poster reaches the card's edges, and the hidden overflow cuts it to the
 * card's outline. The texts bring their own padding instead.
 */
const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, overflow: "hidden" },
  top: { position: "absolute", top: 10, left: 10 },
  texts: { padding: 10, gap: 6 },
});
