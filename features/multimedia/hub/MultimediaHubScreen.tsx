/*
 * Lays out the hub as one scrolling page: banner, donation card, tradition chips, section tiles
 * and featured media. The chosen tradition is kept here and feeds useFeatured, so it affects the
 * featured part and not the tiles. The scroll position decides how the status bar is treated,
 * since it lies over the picture at first and over plain content later.
 */
import { useScreenPlace } from "core/frame/ScreenPlace";
import { GodModeStatusBanner } from "core/godMode/GodModeStatusBanner";
import { PullToRefresh } from "core/ui/PullToRefresh";
import { Screen } from "core/ui/Screen";
import { useTheme } from "core/ui/useTheme";
import { useState } from "react";
import { ScrollView, StatusBar, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { TraditionChips } from "../catalogue/TraditionChips";
import type { TraditionChoice } from "../catalogue/traditions";
import { MediaSupportCard } from "../donation/MediaSupportCard";
import { Featured } from "./Featured";
import { bannerHeight, HubBanner } from "./HubBanner";
import { Sections } from "./Sections";
import { useFeatured } from "./useFeatured";

/** Start screen of the media section. */
export default function MultimediaHubScreen() {
  const { top, isInFront } = useScreenPlace();
  const { bottom } = useSafeAreaInsets();
  const { colors } = useTheme();
  const [tradition, setTradition] = useState<TraditionChoice>("");
  const [isBelowBanner, setBelowBanner] = useState(false);
  // A new tradition changes the query's filter and so loads another result. Pulling to refresh
  // refetches this query alone.
  const featured = useFeatured(tradition);
  return (
    <Screen variant="media">
      <PullToRefresh onRefresh={featured.refetch}>
        {(refresh) => (
          // The image extends behind the status bar, and scrolls with the content.
          <ScrollView
            {...refresh}
            style={{ marginTop: -top }}
            contentContainerStyle={{ paddingBottom: 24 + bottom }}
            scrollEventThrottle={64}
            onScroll={(event) => {
              // Sets the same boolean for most events, which React ignores, so scrolling
              // re-renders the screen only when the limit is crossed. With a top of 47 the banner
              // is 287 high, so at an offset of 240 its lower edge just meets that of the status
              // bar.
              setBelowBanner(event.nativeEvent.contentOffset.y > bannerHeight);
              // This handler replaces the one spread from `refresh`, so it has to pass the event
              // on.
              refresh.onScroll?.(event);
            }}
          >
            <HubBanner top={top} />
            <View style={styles.content}>
              <GodModeStatusBanner />
              <MediaSupportCard place="MultimediaHubScreen" />
              <TraditionChips value={tradition} onChange={setTradition} />
              <Sections />
              <Featured query={featured} />
            </View>
          </ScrollView>
        )}
      </PullToRefresh>
      {isBelowBanner ? (
        <View style={[styles.bar, { top: -top, height: top, backgroundColor: colors.background }]} />
      ) : isInFront ? (
        <StatusBar barStyle="light-content" />
      ) : null}
    </Screen>
  );
}

/**
 * The bar is placed at -top by the screen, over the strip into which the scroll view was shifted.
 */
const styles = StyleSheet.create({
  content: {
    width: "100%",
    maxWidth: 720,
    alignSelf: "center",
    paddingHorizontal: 16,
    paddingTop: 16,
    gap: 16,
  },
  // Background for the status bar, once the image has scrolled away.
  bar: { position: "absolute", left: 0, right: 0 },
});
