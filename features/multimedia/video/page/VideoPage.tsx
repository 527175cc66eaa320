/*
 * Chooses between the hosting service's embedded player and the film player, and holds what both
 * the player and the details need. Speed and position are kept here, above Stage, so they survive
 * when a failure replaces the player. One VideoState links the player's reports with the stage
 * that displays them.
 */
import { useTranslation } from "core/language/useTranslation";
import { Header } from "core/ui/Header";
import { Screen } from "core/ui/Screen";
import { useRef, useState } from "react";
import { ScrollView } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { embedAddress } from "../../hostedVideos";
import type { VideoPlayerParams } from "../../routes";
import { HostedPlayer } from "../HostedPlayer";
import { Stage } from "../Stage";
import { useVideoState } from "../useVideoState";
import { FilmPlayer } from "./FilmPlayer";
import { VideoDetails } from "./VideoDetails";

/** Video player with title, description and counts. */
export function VideoPage({ video }: Pick<VideoPlayerParams, "video">) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const [rate, setRate] = useState(1);
  // A ref, because the position changes constantly during playback and a state would render the
  // page each time.
  const positionRef = useRef(0);
  const state = useVideoState();
  // If there is an embed address, the hosted player is used, the error text names hosting as the
  // cause, and speed and download are withheld.
  const page = embedAddress(video.url);
  const title = video.title || t("multimedia.video.untitled");
  // The || also replaces "", which stands for an error whose message isn't in the user's language.
  // The stage shows the text only after a failure.
  const message = state.failure || t("multimedia.video.noPlayback");
  return (
    <Screen header={<Header title={title} detail={video.artist || t("multimedia.tracks.unknownAuthor")} />}>
      <ScrollView testID="video-player-default-mode" contentContainerStyle={{ paddingBottom: 24 + bottom }}>
        <Stage
          video={state}
          failedText={t(page ? "multimedia.video.hostingFailed" : "multimedia.video.failed", { message })}
          address={video.url}
          picture={video.thumbnailUrl}
        >
          {page ? (
            <HostedPlayer page={page} title={title} video={state} />
          ) : (
            <FilmPlayer track={video} title={title} rate={rate} video={state} positionRef={positionRef} />
          )}
        </Stage>
        <VideoDetails video={{ ...video, title }} rate={rate} onRate={page ? undefined : setRate} />
      </ScrollView>
    </Screen>
  );
}
