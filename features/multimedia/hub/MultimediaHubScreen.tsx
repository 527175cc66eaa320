import { useScreenPlace } from "core/frame/ScreenPlace";
import { GodModeStatusBanner } from "core/godMode/GodModeStatusBanner";
import { PullToRefresh } from "core/ui/PullToRefresh";
import { Screen } from "core/ui/Screen";
import { useTheme } from "core/ui/useTheme";
import { useState } from "react";
import { ScrollView, StatusBar, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { TraditionChips } from "../catalogue/TraditionChips";
import type { MadhChoice } from "../catalogue/traditions";
import { MediaSupportCard } from "../donation/MediaSupportCard";
import { Featured } from "./Featured";
import { bannerHeight, HubBanner } from "./HubBanner";
import { Sections } from "./Sections";
import { useFeatured } from "./useFeatured";

/** The front door to everything that can be heard and watched. */
export default function MultimediaHubScreen() {
  const { top, isInFront } = useScreenPlace();
  const { bottom } = useSafeAreaInsets();
  const { colors } = useTheme();
  const [madh, setMadh] = useState<MadhChoice>("");
  const [isBelowBanner, setBelowBanner] = useState(false);
  const featured = useFeatured(madh);
  return (
    <Screen variant="media">
      <PullToRefresh onRefresh={featured.refetch}>
        {(refresh) => (
          // The picture reaches up behind the phone's own bar, and scrolls away with the rest.
          <ScrollView
            {...refresh}
            style={{ marginTop: -top }}
            contentContainerStyle={{ paddingBottom: 24 + bottom }}
            scrollEventThrottle={64}
            onScroll={(event) => {
              setBelowBanner(event.nativeEvent.contentOffset.y > bannerHeight);
              refresh.onScroll?.(event);
            }}
          >
            <HubBanner top={top} />
            <View style={styles.content}>
              <GodModeStatusBanner />
              <MediaSupportCard place="MultimediaHubScreen" />
              <TraditionChips value={madh} onChange={setMadh} />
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

const styles = StyleSheet.create({
  content: {
    width: "100%",
    maxWidth: 720,
    alignSelf: "center",
    paddingHorizontal: 16,
    paddingTop: 16,
    gap: 16,
  },
  // Keeps the clock readable over what scrolls.
  bar: { position: "absolute", left: 0, right: 0 },
});
