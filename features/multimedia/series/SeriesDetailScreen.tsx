import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { VideoSeries } from "../catalogue/mediaRecords";
import type { MultimediaRoutes } from "../routes";
import { Description } from "./Description";
import { Episodes } from "./Episodes";
import { Hero } from "./Hero";
import { HeroButtons } from "./HeroButtons";
import { SeriesFacts } from "./SeriesFacts";
import { seriesQuery } from "./seriesQueries";

export default function SeriesDetailScreen({ series }: MultimediaRoutes["SeriesDetail"]) {
  return <SeriesPage key={series.id} known={series} />;
}

/** What the list knew of it is shown at once, the rest when it has arrived. */
function SeriesPage({ known }: { known: VideoSeries }) {
  const { colors } = useTheme();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const details = useRead(seriesQuery(useUserId(), known.id));
  const series = details.data ?? known;
  return (
    <Screen backdrop={<View style={[styles.ground, { backgroundColor: colors.background }]} />}>
      <ScrollView contentContainerStyle={{ paddingBottom: 28 + bottom }}>
        <Hero picture={series.coverImageURL} height={height * 0.45} />
        <View style={styles.content}>
          <View style={styles.head}>
            <Text kind="display" selectable>
              {series.title}
            </Text>
            <SeriesFacts series={series} seasons={series.seasons?.length} />
          </View>
          <Description text={series.description} />
          <Episodes series={series} details={details} />
        </View>
      </ScrollView>
      <HeroButtons series={series} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1 },
  // It begins over the lower edge of the picture.
  content: {
    marginTop: -56,
    paddingHorizontal: 16,
    gap: 18,
    width: "100%",
    maxWidth: 640,
    alignSelf: "center",
  },
  head: { gap: 8 },
});
