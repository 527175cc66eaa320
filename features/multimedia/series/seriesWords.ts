import type { Translate } from "core/language/useTranslation";
import { createSearch } from "core/words";
import type { SeriesEpisode, VideoSeries } from "../catalogue/mediaRecords";
import type { VideoPlayerParams } from "../routes";

/** Those whose title and genre have the words in them. What has neither is never found. */
export function searchSeries(series: VideoSeries[], words: string): VideoSeries[] {
  const isWanted = createSearch(words);
  return series.filter(({ title, genre }) => (title || genre) && isWanted(title, genre));
}

/** Titles made only of digits are the names of uploaded files, and tell nobody anything. */
export const cleanTitle = ({ title, number }: SeriesEpisode, t: Translate): string =>
  !title || /^\d{10,}$/.test(title) ? t("multimedia.series.episode", { number }) : title;

/** An episode as the video player takes it, with what is known of its series. */
export function toVideo(
  episode: SeriesEpisode,
  series: VideoSeries,
  t: Translate,
): VideoPlayerParams["video"] {
  const { id, number, title, videoURL, thumbnailURL, duration, viewCount } = episode;
  return {
    ID: id,
    title: `${series.title} - ${title || t("multimedia.series.episode", { number })}`,
    artist: series.genre,
    description: series.description,
    viewCount,
    url: videoURL,
    thumbnailUrl: thumbnailURL || series.coverImageURL,
    duration,
  };
}
