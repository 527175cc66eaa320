/*
 * Shows the result of useFeatured as up to three sections on the hub: stations, tracks and
 * channels. Featured decides between the loading or failure state and the content, and leaves out
 * sections that have no entries. The three section components share Section for the heading and
 * the link to the full list, and pass the pressed record on to its player screen. Stations and
 * channels lie side by side as cards, while tracks are stacked as rows.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { SideBySide } from "core/ui/SideBySide";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import Music from "lucide-react-native/icons/music";
import Radio from "lucide-react-native/icons/radio";
import Tv from "lucide-react-native/icons/tv";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ListSkeleton } from "../catalogue/ListSkeleton";
import { MediaPicture } from "../catalogue/MediaPicture";
import { LiveMark, OnAirMark } from "../catalogue/marks";
import type { MediaTrack, RadioStation, TVChannel } from "../catalogue/mediaRecords";
import { TrackRow } from "../catalogue/TrackRow";
import type { useFeatured } from "./useFeatured";

/** A few stations, tracks and channels on the hub. */
export function Featured({ query }: { query: ReturnType<typeof useFeatured> }) {
  // Tests for data and not for an error, so content that is already there stays visible whatever
  // else the query reports. ReadState handles the cases with nothing to show.
  if (!query.data) return <ReadState query={query} loading={<ListSkeleton count={3} />} />;
  const { stations, tracks, channels } = query.data;
  // Only the request for tracks carries a limit of 5, so stations and channels are cut to five
  // here. Twelve stations give five cards, and the rest are reached through the section's link.
  return (
    <View style={[styles.sections, query.isPlaceholderData && styles.old]}>
      {stations.length > 0 ? <Stations stations={stations.slice(0, 5)} /> : null}
      {tracks.length > 0 ? <Tracks tracks={tracks} /> : null}
      {channels.length > 0 ? <Channels channels={channels.slice(0, 5)} /> : null}
    </View>
  );
}

/**
 * The whole station goes to the player as a route parameter, so the player gets the record that
 * the card shows. The logo falls back on the same icon as the section.
 */
function Stations({ stations }: { stations: RadioStation[] }) {
  const { t } = useTranslation();
  return (
    <Section icon={Radio} title={t("multimedia.onlineRadio")} onAll={() => open("RadioScreen")}>
      <SideBySide>
        {stations.map((station) => (
          <Card
            key={station.ID}
            onPress={() => open("RadioPlayer", { station })}
            style={[styles.card, styles.station]}
          >
            <MediaPicture picture={station.logoUrl} icon={Radio} style={styles.logo} />
            <View style={styles.texts}>
              <Text kind="label" lines={1}>
                {station.name}
              </Text>
              <OnAirMark status={station.status} />
            </View>
          </Card>
        ))}
      </SideBySide>
    </Section>
  );
}

/**
 * Reuses the rows of the catalogue without children, so there is no heart or other button at their
 * end.
 */
function Tracks({ tracks }: { tracks: MediaTrack[] }) {
  const { t } = useTranslation();
  return (
    <Section icon={Music} title={t("multimedia.hub.recommended")} onAll={() => open("AudioScreen")}>
      {tracks.map((track) => (
        <TrackRow key={track.ID} track={track} onPress={() => open("AudioPlayer", { track })} />
      ))}
    </Section>
  );
}

/**
 * Unlike a station, whose status is always handed to OnAirMark below the name, a channel gets its
 * mark on the picture, and only while isLive is set.
 */
function Channels({ channels }: { channels: TVChannel[] }) {
  const { t } = useTranslation();
  return (
    <Section icon={Tv} title={t("multimedia.spiritualTV")} onAll={() => open("TVScreen")}>
      <SideBySide>
        {channels.map((channel) => (
          <Card
            key={channel.ID}
            onPress={() => open("TVPlayer", { channel })}
            style={[styles.card, styles.channel]}
          >
            <MediaPicture picture={channel.logoUrl} icon={Tv} style={styles.frame}>
              {channel.isLive ? <LiveMark /> : null}
            </MediaPicture>
            <View style={styles.texts}>
              <Text kind="label" lines={1}>
                {channel.name}
              </Text>
            </View>
          </Card>
        ))}
      </SideBySide>
    </Section>
  );
}

interface SectionProps {
  icon: LucideIcon;
  title: string;
  onAll: () => void;
  children: ReactNode;
}

/**
 * The icon is renamed with a capital because JSX treats lower-case tags as built-in elements. The
 * link's label includes the title, since its visible text is the same in all three sections and
 * would be ambiguous when read aloud.
 */
function Section({ icon: Icon, title, onAll, children }: SectionProps) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Icon size={20} color={inks.accent} />
        <Text kind="heading" lines={2} style={styles.title}>
          {title}
        </Text>
        <Touchable label={`${t("multimedia.all")}: ${title}`} onPress={onAll} style={styles.all}>
          <Text kind="label" tone="accent">
            {t("multimedia.all")}
          </Text>
          <ChevronRight size={18} color={inks.accent} />
        </Touchable>
      </View>
      {children}
    </View>
  );
}

/**
 * Cards drop their own padding so that the picture reaches the edges, and `texts` puts padding
 * back around the words. Stations and channels differ in width but share a picture height of 112.
 * In the heading, `title` takes the free space and thereby pushes the link to the far end.
 */
const styles = StyleSheet.create({
  sections: { gap: 20 },
  // Previous result, while another tradition is loading.
  old: { opacity: 0.5 },
  section: { gap: 10 },
  head: { flexDirection: "row", alignItems: "center", gap: 8 },
  title: { flex: 1 },
  all: { flexDirection: "row", alignItems: "center", justifyContent: "flex-end", gap: 2 },
  card: { padding: 0, gap: 0, overflow: "hidden" },
  station: { width: 148 },
  channel: { width: 200 },
  logo: { height: 112 },
  frame: { height: 112 },
  texts: { padding: 10, gap: 6 },
});
