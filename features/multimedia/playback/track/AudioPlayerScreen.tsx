import { useTranslation } from "core/language/useTranslation";
import Music from "lucide-react-native/icons/music";
import { useEffect } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { MediaPicture } from "../../catalogue/MediaPicture";
import { DownloadButton } from "../../offline/DownloadButton";
import type { MultimediaRoutes } from "../../routes";
import { audioPlayerService } from "../audioPlayerService";
import { PlayerScreen, useArtworkSize } from "../PlayerScreen";
import { SpeedButton } from "../SpeedButton";
import { VolumeSlider } from "../VolumeSlider";
import { Position } from "./Position";
import { SleepTimer } from "./SleepTimer";
import { TrackName } from "./TrackName";
import { Transport } from "./Transport";
import { useTrackInPlayer } from "./useTrackInPlayer";

/**
 * Plays a track from its start, or with `joins` shows the one that is playing. Playback continues after closing the
 * screen.
 */
export default function AudioPlayerScreen({ track, joins }: MultimediaRoutes["AudioPlayer"]) {
  const { t } = useTranslation();
  const size = useArtworkSize(450);
  const { rate } = useTrackInPlayer(track);
  useEffect(() => {
    if (!joins) void audioPlayerService.playTrack(track);
  }, [track, joins]);
  const { width, height, fontScale } = useWindowDimensions();
  // In landscape, or with large font sizes, where they need several rows, the tools would push the playback controls off
  // the screen.
  const areToolsBelow = width / fontScale < 340 || height < 480;
  const tools = (
    <SleepTimer>
      <DownloadButton key={track.url} track={track} />
      <SpeedButton rate={rate} onChange={audioPlayerService.setRate} />
    </SleepTimer>
  );
  return (
    <PlayerScreen title={t("multimedia.player.nowPlaying")} artwork={track.thumbnailUrl}>
      <View style={styles.artwork}>
        <MediaPicture
          picture={track.thumbnailUrl}
          icon={Music}
          iconSize={size * 0.4}
          style={{ width: size, height: size, borderRadius: 28 }}
        />
      </View>
      <TrackName track={track} />
      {areToolsBelow ? null : tools}
      <Position track={track} />
      <Transport track={track} />
      <VolumeSlider />
      {areToolsBelow ? tools : null}
    </PlayerScreen>
  );
}

const styles = StyleSheet.create({ artwork: { alignItems: "center" } });
