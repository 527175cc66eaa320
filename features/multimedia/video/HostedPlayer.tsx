import { useScreenPlace } from "core/frame/ScreenPlace";
import { soundFocus } from "platform/soundFocus";
import { WebPage } from "platform/WebPage";
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import type { VideoState } from "./useVideoState";

interface Props {
  /** Result of `embedAddress`. */
  page: string;
  title: string;
  video: VideoState;
}

/** Embeds the hosting service's player. It can't be paused from here, so it unmounts when another screen covers it. */
export function HostedPlayer({ page, title, video }: Props) {
  const { isInFront } = useScreenPlace();
  useEffect(() => {
    if (isInFront) soundFocus.take();
  }, [isInFront]);
  if (!isInFront) return null;
  return (
    <WebPage
      address={page}
      title={title}
      isPlayer
      onLoading={video.onBuffering}
      onFailure={video.onFailure}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, width: "100%", height: "100%" } });
