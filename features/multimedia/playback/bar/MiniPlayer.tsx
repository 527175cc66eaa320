/*
 * Draws the bar for the current sound at the bottom edge, from which it can be played, paused,
 * closed or opened in the full player. The sound arrives as a prop, while the frequently changing
 * position is read only in the small progress line, so that its updates don't redraw the whole
 * bar. While mounted, the player reports its height to `bottomBar`. Being away only slides the bar
 * out and makes it unreachable: it stays mounted, and the reported height stays too.
 */
import { bottomBar } from "core/frame/bottomBar";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useFrontMode } from "core/ui/FrontMode";
import { IconButton } from "core/ui/IconButton";
import { MaxFontScale, Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { Look, useTheme } from "core/ui/useTheme";
import Music from "lucide-react-native/icons/music";
import Radio from "lucide-react-native/icons/radio";
import X from "lucide-react-native/icons/x";
import { useEffect, useLayoutEffect, useState } from "react";
import { Animated, Platform, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { MediaPicture } from "../../catalogue/MediaPicture";
import { audioPlayerService } from "../audioPlayerService";
import { type NowPlaying, usePlaybackProgress } from "../nowPlaying";
import { PlayButton } from "../PlayButton";

interface Props {
  playing: NowPlaying;
  /** Hidden while another player is the top screen. */
  isAway: boolean;
}

/**
 * Without the bottom safe area, which Bar adds itself: with an inset of 34 the bar is 104 high,
 * while `bottomBar` still gets 70.
 */
const height = 70;

/** Bar with the current sound below every screen. */
export function MiniPlayer(props: Props) {
  const mode = useFrontMode();
  // A layout effect runs before the frame is painted, so the height is reported together with the
  // bar's first appearance. The cleanup withdraws it once nothing is playing and the bar unmounts.
  useLayoutEffect(() => {
    bottomBar.set(height);
    return () => bottomBar.set(undefined);
  }, []);
  return (
    <Look value={mode}>
      <MaxFontScale value={1.2}>
        <Bar {...props} />
      </MaxFontScale>
    </Look>
  );
}

function Bar({ playing, isAway }: Props) {
  const { t } = useTranslation();
  const { brand, colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const offset = useSlide(isAway);
  const { title, artist, artwork, state, station } = playing;
  // An empty title gets the fallback too, which `??` would let through.
  const name = title || t("multimedia.noTrack");
  return (
    <Animated.View
      role="region"
      aria-label={t("multimedia.player.nowPlaying")}
      aria-hidden={isAway}
      style={[
        styles.bar,
        brand.shadows.soft,
        isAway && Platform.OS === "web" && styles.hidden,
        {
          height: height + bottom,
          paddingBottom: bottom,
          backgroundColor: colors.background,
          borderColor: colors.border,
          pointerEvents: isAway ? "none" : "auto",
          transform: [{ translateY: offset }],
        },
      ]}
    >
      {station ? null : <Progress />}
      <Touchable onPress={() => openPlayer(playing)} style={styles.item}>
        <MediaPicture picture={artwork} icon={station ? Radio : Music} iconSize={22} style={styles.picture} />
        <View style={styles.texts}>
          <Text kind="strong" lines={1}>
            {name}
          </Text>
          <Text kind="caption" tone="secondary" lines={1}>
            {artist || "—"}
          </Text>
        </View>
      </Touchable>
      <PlayButton
        state={state}
        size={44}
        onPlay={audioPlayerService.resume}
        onPause={audioPlayerService.pause}
      />
      <IconButton icon={X} label={t("common.close")} onPress={audioPlayerService.close} />
    </Animated.View>
  );
}

/** Opens the full player without restarting the sound. */
function openPlayer({ track, station }: NowPlaying) {
  // `joins` makes the opened screen skip its own start of the sound, which would otherwise begin
  // again. A station wins over a track, and with neither nothing opens.
  if (station) open("RadioPlayer", { station, joins: true });
  else if (track) open("AudioPlayer", { track, joins: true });
}

function Progress() {
  const { colors } = useTheme();
  const { position, duration } = usePlaybackProgress();
  // A duration of 0, as before the first progress arrives, would give NaN or Infinity as width.
  // Position 30 of 120 gives 25%, and a position slightly past the end stays at 100%.
  const share = duration > 0 ? Math.min(1, position / duration) : 0;
  return <View style={[styles.progress, { width: `${share * 100}%`, backgroundColor: colors.accent }]} />;
}

/**
 * Returns the bar's vertical offset: 0 is in place, positive values are further down. It starts at
 * 100, so that the bar slides in when it mounts, and goes to 150 when away, which also clears a
 * bar made higher by the safe area.
 */
function useSlide(isAway: boolean): Animated.Value {
  // The initializer runs once, so all renders share one animated value and a slide survives them.
  const [offset] = useState(() => new Animated.Value(100));
  useEffect(() => {
    const spring = Animated.spring(offset, {
      toValue: isAway ? 150 : 0,
      tension: 50,
      friction: 8,
      useNativeDriver: Platform.OS !== "web",
    });
    spring.start();
    // Ends a slide that is still running when `isAway` flips or the bar unmounts. The value keeps
    // its offset, and the next spring starts from there.
    return () => spring.stop();
  }, [offset, isAway]);
  return offset;
}

const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    paddingRight: 6,
    flexDirection: "row",
    alignItems: "center",
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  // Removes the hidden bar from the tab order, after the slide animation.
  hidden: {
    visibility: "hidden",
    transitionProperty: "visibility",
    transitionDuration: "500ms",
  } as ViewStyle,
  progress: { position: "absolute", top: 0, left: 0, height: 2 },
  item: {
    flex: 1,
    alignSelf: "stretch",
    paddingLeft: 12,
    paddingRight: 8,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
  },
  picture: { width: 48, height: 48, borderRadius: 12 },
  texts: { flex: 1 },
});
