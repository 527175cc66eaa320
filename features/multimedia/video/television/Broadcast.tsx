import { useScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { FilmView } from "platform/FilmView";
import { StyleSheet, View } from "react-native";
import type { TVChannel } from "../../catalogue/mediaRecords";
import { embedAddress, isVideoLink } from "../../hostedVideos";
import { HostedPlayer } from "../HostedPlayer";
import { InvalidLink } from "../InvalidLink";
import { Stage, StageFrame } from "../Stage";
import { useVideoState } from "../useVideoState";

interface Props {
  channel: TVChannel;
}

/** A channel's picture, live. */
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
      {isLive ? <LiveBadge /> : null}
    </View>
  );
}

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

function LiveBadge() {
  const { t } = useTranslation();
  return (
    <View style={styles.badge}>
      <View style={styles.dot} />
      <Text kind="label" style={styles.live}>
        {t("multimedia.tv.live")}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  film: { flex: 1, backgroundColor: "transparent" },
  badge: {
    position: "absolute",
    top: 12,
    right: 12,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 12,
    backgroundColor: "#DC2626",
    pointerEvents: "none",
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: "#FFFFFF" },
  live: { color: "#FFFFFF", letterSpacing: 1 },
});
