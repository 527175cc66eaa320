/*
 * Turns a fixed table into the hub's grid of tiles, each of which opens its own screen. Adding a
 * section means adding an entry to the table, along with its translation and route.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import type { SemanticTokens } from "core/theme/roleThemes";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Clapperboard from "lucide-react-native/icons/clapperboard";
import Download from "lucide-react-native/icons/download";
import Film from "lucide-react-native/icons/film";
import Heart from "lucide-react-native/icons/heart";
import ListMusic from "lucide-react-native/icons/list-music";
import MonitorPlay from "lucide-react-native/icons/monitor-play";
import Music from "lucide-react-native/icons/music";
import Radio from "lucide-react-native/icons/radio";
import Tv from "lucide-react-native/icons/tv";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { MultimediaMenuItem } from "./MultimediaMenuItem";

/**
 * The order here is the order on screen. An id serves as React key and as the end of the
 * translation key, and `as const` keeps the literal types that let the compiler check ids and
 * routes where they're used. Colours are names of theme tokens, looked up at rendering so that
 * tiles follow the theme.
 */
const sections = [
  { id: "radio", icon: Radio, color: "accent", route: "RadioScreen" },
  { id: "audio", icon: Music, color: "accent", route: "AudioScreen" },
  { id: "video", icon: Film, color: "warning", route: "VideoScreen" },
  { id: "circles", icon: MonitorPlay, color: "warning", route: "VideoCirclesScreen" },
  { id: "series", icon: Clapperboard, color: "accent", route: "SeriesScreen" },
  { id: "tv", icon: Tv, color: "success", route: "TVScreen" },
  { id: "favorites", icon: Heart, color: "danger", route: "FavoritesScreen" },
  { id: "playlists", icon: ListMusic, color: "success", route: "PlaylistsScreen" },
  { id: "offline", icon: Download, color: "accent", route: "OfflineMedia" },
] as const satisfies { id: string; icon: LucideIcon; color: keyof SemanticTokens; route: string }[];

/** Tiles of all sections: two per row, three in wide windows. */
export function Sections() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Exactly 600 still gives two columns. Three times 33.33% stays just below the full width, so
  // the third tile isn't pushed to the next row. The nine entries fill three rows of three, or
  // five rows of two with one place left over.
  const width = useWindowDimensions().width > 600 ? "33.33%" : "50%";
  return (
    <View style={styles.grid}>
      {sections.map(({ id, icon, color, route }) => (
        <View key={id} style={[styles.cell, { width }]}>
          <MultimediaMenuItem
            title={t(`multimedia.hub.sections.${id}`)}
            icon={icon}
            color={colors[color]}
            onPress={() => open(route)}
          />
        </View>
      ))}
    </View>
  );
}

/**
 * Each cell's padding of 6 makes a gap of 12 between tiles, and the negative margin cancels it at
 * the outer edges, so the grid lines up with its neighbours.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", margin: -6 },
  cell: { padding: 6 },
});
