/*
 * Full screen for one radio station, with its logo, status, play button and volume. The station to
 * show comes from the route, while everything about its playback comes from the shared current
 * sound through `useStationInPlayer`, which matches the two by stream URL. Starting and pausing go
 * to `audioPlayerService`, so the screen keeps no playback state of its own.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Radio from "lucide-react-native/icons/radio";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { MediaPicture } from "../../catalogue/MediaPicture";
import type { MultimediaRoutes } from "../../routes";
import { audioPlayerService } from "../audioPlayerService";
import { LiveBadge } from "../LiveBadge";
import { PlayButton } from "../PlayButton";
import { PlayerScreen, useArtworkSize } from "../PlayerScreen";
import { VolumeSlider } from "../VolumeSlider";
import { StationStatus } from "./StationStatus";
import { useStationInPlayer } from "./useStationInPlayer";

/**
 * Plays a radio station, or with `joins` shows the one that is playing. Playback continues after closing the screen.
 */
export default function RadioPlayerScreen({ station, joins }: MultimediaRoutes["RadioPlayer"]) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const size = useArtworkSize(350);
  // If another station or a track is in the player, the state is "stopped" and there is no
  // failure, so this screen never shows the problems of another sound.
  const { state, isConnecting, status, failure } = useStationInPlayer(station);
  // Runs again for a new `station` object, even one with equal content, and then starts the stream
  // again unless `joins` is set. There is no cleanup, which is why the sound outlives the screen.
  useEffect(() => {
    if (!joins) void audioPlayerService.playRadio(station);
  }, [station, joins]);

  // Used only as long as there is no failure, which takes its place below. A station with an empty
  // description gets the general text.
  const description = isConnecting
    ? t("multimedia.radio.connecting")
    : station.description || t("multimedia.radio.description");
  // A failure keeps the play button enabled even while connecting, so that the user can try again
  // by hand. The logo's sizes follow from `size`: 300 gives an icon of 120 and a radius of 150, a
  // full circle.
  return (
    <PlayerScreen title={t("multimedia.radio.title")} artwork={station.logoUrl}>
      <View style={styles.logo}>
        <MediaPicture
          picture={station.logoUrl}
          icon={Radio}
          iconSize={size * 0.4}
          style={{ width: size, height: size, borderRadius: size / 2 }}
        />
        {status === "online" ? (
          <LiveBadge style={[styles.badge, { borderColor: colors.background }]} />
        ) : null}
      </View>
      <View style={styles.texts}>
        <Text kind="title" isTitle lines={2} align="center">
          {station.name}
        </Text>
        <StationStatus station={station} />
        <View aria-live="polite">
          <Text tone={failure ? "danger" : "secondary"} lines={3} align="center">
            {failure ?? description}
          </Text>
        </View>
      </View>
      <View style={styles.play}>
        <PlayButton
          state={state}
          size={80}
          filled
          disabled={isConnecting && !failure}
          // Restarts the stream, because the buffered part of a paused one is outdated.
          onPlay={() => audioPlayerService.playRadio(station)}
          onPause={audioPlayerService.pause}
        />
      </View>
      <VolumeSlider />
    </PlayerScreen>
  );
}

const styles = StyleSheet.create({
  logo: { alignItems: "center", paddingBottom: 14 },
  badge: { bottom: 0, borderWidth: 3 },
  texts: { gap: 6 },
  play: { alignItems: "center" },
});
