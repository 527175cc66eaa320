import { useTranslation } from "core/language/useTranslation";
import { Screen } from "core/ui/Screen";
import { useState } from "react";
import { isVideoLink } from "../hostedVideos";
import type { VideoPlayerParams } from "../routes";
import { CirclePlayer } from "./circle/CirclePlayer";
import { InvalidLink } from "./InvalidLink";
import { VideoPage } from "./page/VideoPage";

/** Plays a video from the catalogue, a series or the downloads, or a video circle. */
export default function VideoPlayerScreen({ video, source, circle }: VideoPlayerParams) {
  const { t } = useTranslation();
  // Opening the same video again restarts it after a pause or a failure.
  const [opened, setOpened] = useState({ video, times: 1 });
  if (opened.video !== video) setOpened({ video, times: opened.times + 1 });
  if (!isVideoLink(video.url))
    return (
      <Screen title="" name={video.title || t("multimedia.video.untitled")}>
        <InvalidLink />
      </Screen>
    );
  if (source === "video_circles" && circle)
    return <CirclePlayer key={opened.times} title={video.title} address={video.url} circle={circle} />;
  return <VideoPage key={opened.times} video={video} />;
}
