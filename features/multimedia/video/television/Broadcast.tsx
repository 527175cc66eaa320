/*
 * Shows a channel's stream in the video stage, or an error in an equally sized frame if its URL
 * isn't a video link. The link is checked before Picture is mounted, so the loading state exists
 * only for a stream that can be attempted. The live badge lies over either result.
 */
import { useScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { FilmView } from "platform/FilmView";
import { StyleSheet, View } from "react-native";
import type { TVChannel } from "../../catalogue/mediaRecords";
import { embedAddress, isVideoLink } from "../../hostedVideos";
import { LiveBadge } from "../../playback/LiveBadge";
import { HostedPlayer } from "../HostedPlayer";
import { InvalidLink } from "../InvalidLink";
import { Stage, StageFrame } from "../Stage";
import { useVideoState } from "../useVideoState";

interface Props {
  channel: TVChannel;
}

/** Live stream of a TV channel. */
export function Broadcast({ channel }: Props) {
  const { streamUrl, isLive } = channel;
  return (
    <View>
      {isVideoLink(streamUrl) ? (
        <Picture channel={channel} />
      ) : (
        <StageFrame>
          <InvalidLink />
        </StageFrame>
      )}
      {isLive ? <LiveBadge style={styles.badge} /> : null}
    </View>
  );
}

/**
 * Picks the player for a valid link; both kinds report to the same state. They differ when another
 * screen covers this one: the hosted player unmounts itself, while the film stays mounted and is
 * paused through isPaused.
 */
function Picture({ channel: { name, streamUrl, logoUrl } }: Props) {
  const { t } = useTranslation();
  const { isInFront } = useScreenPlace();
  const video = useVideoState();
  const page = embedAddress(streamUrl, true);
  return (
    <Stage video={video} failedText={t("multimedia.tv.noPlayback")} picture={logoUrl}>
      {page ? (
        <HostedPlayer page={page} title={name} video={video} />
      ) : (
        <FilmView
          address={streamUrl}
          title={name}
          isPaused={!isInFront}
          hasControls
          outlivesApp
          onLoad={video.onLoad}
          onBuffering={video.onBuffering}
          onFailure={video.onFailure}
          style={styles.film}
        />
      )}
    </Stage>
  );
}

/**
 * The transparent film lets the channel's logo show through while the stream loads.
 */
const styles = StyleSheet.create({
  film: { flex: 1, backgroundColor: "transparent" },
  badge: { top: 12, right: 12 },
});
