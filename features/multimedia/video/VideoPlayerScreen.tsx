import { Screen } from "core/ui/Screen";
import { isVideoLink } from "../hostedVideos";
import type { VideoPlayerParams } from "../routes";
import { CirclePlayer } from "./circle/CirclePlayer";
import { InvalidLink } from "./InvalidLink";
import { VideoPage } from "./page/VideoPage";

/** Plays one video: of the catalogue, of a series, kept on this device, or somebody's circle. */
export default function VideoPlayerScreen({ video, source, circle }: VideoPlayerParams) {
  if (!isVideoLink(video.url))
    return (
      <Screen title="">
        <InvalidLink />
      </Screen>
    );
  if (source === "video_circles" && circle)
    return <CirclePlayer key={video.url} title={video.title} address={video.url} circle={circle} />;
  return <VideoPage key={video.url} video={video} />;
}
