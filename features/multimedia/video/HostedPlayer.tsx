import { useScreenPlace } from "core/frame/ScreenPlace";
import { soundFocus } from "platform/soundFocus";
import { WebPage } from "platform/WebPage";
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import type { VideoState } from "./useVideoState";

interface Props {
  /** As `embedAddress` gives it. */
  page: string;
  title: string;
  video: VideoState;
}

/** Plays a video in the page of its hosting service. Nobody can hold it from here, so it ends when it is covered. */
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
