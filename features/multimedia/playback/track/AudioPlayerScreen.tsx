import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { DownloadButton } from "../../offline/DownloadButton";
import type { MultimediaRoutes } from "../../routes";
import { Artwork } from "../Artwork";
import { audioPlayerService } from "../audioPlayerService";
import { PlayerScreen, useArtworkSize } from "../PlayerScreen";
import { SpeedButton } from "../SpeedButton";
import { VolumeSlider } from "../VolumeSlider";
import { Position } from "./Position";
import { SleepTimer } from "./SleepTimer";
import { Transport } from "./Transport";
import { useTrackInPlayer } from "./useTrackInPlayer";

/** Plays a track from its beginning, or shows the one that plays. It goes on when the screen is left. */
export default function AudioPlayerScreen({ track, joins }: MultimediaRoutes["AudioPlayer"]) {
  const { t } = useTranslation();
  const size = useArtworkSize();
  const { hasFailed, rate } = useTrackInPlayer(track);
  useEffect(() => {
    if (!joins) void audioPlayerService.playTrack(track);
  }, [track, joins]);
  return (
    <PlayerScreen title={t("multimedia.player.nowPlaying")} artwork={track.thumbnailUrl}>
      <View style={styles.artwork}>
        <Artwork address={track.thumbnailUrl} size={size} radius={28} />
      </View>
      <View>
        <Text kind="title" lines={1} align="center">
          {track.title}
        </Text>
        <Text tone={hasFailed ? "danger" : "secondary"} lines={1} align="center">
          {hasFailed ? t("multimedia.player.failed") : track.artist || t("multimedia.unknownArtist")}
        </Text>
      </View>
      <SleepTimer>
        <DownloadButton key={track.url} track={track} />
        <SpeedButton rate={rate} onChange={audioPlayerService.setRate} />
      </SleepTimer>
      <Position track={track} />
      <Transport track={track} />
      <VolumeSlider />
    </PlayerScreen>
  );
}

const styles = StyleSheet.create({ artwork: { alignItems: "center" } });
