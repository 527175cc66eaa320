import type { Translate } from "core/language/useTranslation";
import { createSearch } from "core/words";
import type { SeriesEpisode, VideoSeries } from "../catalogue/mediaRecords";
import type { VideoPlayerParams } from "../routes";

/** Returns the series whose title or genre matches. Series without both are never found. */
export function searchSeries(series: VideoSeries[], words: string): VideoSeries[] {
  const isWanted = createSearch(words);
  return series.filter(({ title, genre }) => (title || genre) && isWanted(title, genre));
}

/** Returns a readable title: titles of digits only are generated file names. */
export const cleanTitle = ({ title, number }: SeriesEpisode, t: Translate): string =>
  !title || /^\d{10,}$/.test(title) ? t("multimedia.series.episode", { number }) : title;

/** Converts an episode for the video player, with details of its series. */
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
