/*
 * Opens the general video player for a circle by describing it as a video, with the circle's own
 * data alongside. If there is no film to play, it shows an error instead.
 */
import type { Translation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { showProblem } from "core/ui/showProblem";
import type { VideoCircle } from "../circleRecords";

export function openCirclePlayer(circle: VideoCircle, { t, find }: Translation): void {
  // Trimmed first, so that an address of spaces only counts as missing.
  const mediaUrl = circle.mediaUrl.trim();
  if (!mediaUrl) {
    void showProblem(t("videoCircles.errorPlay"));
    return;
  }
  // Fields are picked one by one: a new field of a circle reaches the player only once it is added
  // here and below.
  const { id, authorId, thumbnailUrl, category, city, matha, likeCount, commentCount, chatCount } = circle;
  const { askedAt } = circle;
  // Stands in for the title if the category has no text, and for the artist if `matha` is empty.
  const name = t("videoCircles.title");
  open("VideoPlayer", {
    video: {
      ID: id,
      url: mediaUrl,
      title: find(`videoCircles.categories.${category}`) ?? name,
      artist: matha || name,
      description: [city, matha].filter(Boolean).join(" • "),
      viewCount: 0,
      likeCount,
    },
    source: "video_circles",
    circle: {
      id,
      authorId,
      mediaUrl,
      thumbnailUrl,
      city,
      matha,
      category,
      likeCount,
      commentCount,
      chatCount,
      askedAt,
    },
  });
}
