/*
 * Turns a media track into an archive card and fills gaps in its texts with translated fallbacks.
 * Pressing the card opens the track in the app's player, while a separate button opens its YouTube
 * address. Each depends on its own address, so a track can offer both, one or neither.
 */
import { useFormat, useNow } from "core/language/useFormat";
import { getTranslation, useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { openAddress } from "core/openAddress";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import type { MediaTrack } from "features/multimedia";
import { ArchiveCard } from "./ArchiveCard";
import { writeDuration } from "./writeDuration";

/** A recorded lecture. Plays in the app, or opens the page of its hosting service. */
export function LectureCard({ track }: { track: MediaTrack }) {
  const { t } = useTranslation();
  const { number, timeAgo } = useFormat();
  const now = useNow();
  const { ID, title, description, thumbnailUrl, duration, language, viewCount, url, youtubeUrl } = track;
  // A track without a title is named by its id, and that name then goes into the surrounding
  // translated text.
  const name = t("portal.sadhuSangaLive.archiveSub", {
    title: title || t("portal.sadhuSangaLive.archiveLectureFallback", { id: ID }),
  });
  // An empty age is dropped by `filter(Boolean)` below, so no stray " · " follows the name.
  const age = track.CreatedAt ? timeAgo(track.CreatedAt, now) : "";
  return (
    <ArchiveCard
      heading={description || t("portal.sadhuSangaLive.archiveSubtitleFallback")}
      detail={[name, age].filter(Boolean).join(" · ")}
      picture={thumbnailUrl}
      duration={writeDuration(duration)}
      tag={
        language
          ? t("portal.sadhuSangaLive.languageTag", { code: language.toUpperCase() })
          : t("portal.sadhuSangaLive.archiveTag")
      }
      count={viewCount}
      countName={t("multimedia.tracks.views", { count: viewCount, shown: number(viewCount) })}
      onPress={url ? () => open("VideoPlayer", { video: track }) : undefined}
    >
      {youtubeUrl ? (
        <Button
          kind="secondary"
          title={t("portal.sadhuSangaLive.openYouTube")}
          onPress={() => void openPage(youtubeUrl)}
        />
      ) : null}
    </ArchiveCard>
  );
}

/**
 * A falsy answer counts as a failure and leads to the alert. This runs after a press, where hooks
 * can't be called, so the texts come from `getTranslation`.
 */
async function openPage(address: string) {
  if (await openAddress(address)) return;
  const { t } = getTranslation();
  await dialog.alert({ title: "YouTube", message: t("portal.sadhuSangaLive.alerts.youtubeOpenFailed") });
}
