/*
 * Shows current broadcasts above an archive of recorded lectures. Broadcasts are picked from the
 * list of preachers, which is polled, while the archive is a query of its own. The preachers' data
 * has a second use: it fills the archive part when there are no recordings. Each part shows its
 * own reading state through `ReadPart`.
 */
import { useTradition } from "core/godMode/useTradition";
import { useTranslation } from "core/language/useTranslation";
import { usePolling } from "core/query/usePolling";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { ReadPart } from "core/ui/ReadPart";
import { channelService } from "features/channels";
import { multimediaService } from "features/multimedia";
import { SadhuSangaLayout } from "../frame/SadhuSangaLayout";
import { sangaKeys } from "../sangaQueries";
import { useTraditionHint } from "../useTraditionHint";
import { LectureCard } from "./archive/LectureCard";
import { PreacherCard } from "./archive/PreacherCard";
import { findLives } from "./findLives";
import { LiveCard } from "./LiveCard";
import { useWatchLive } from "./useWatchLive";

/** Current broadcasts, and recordings of past lectures. */
export default function SadhuSangaLiveScreen() {
  const { t, language } = useTranslation();
  const userId = useUserId();
  const isHinted = useTraditionHint();
  // Called once for the whole list, so the cards share one state of joining.
  const watching = useWatchLive();
  // The key starts like the directory's but ends in "lives", without language or filters, so this
  // result is stored apart from the home screen's.
  const preachers = useRead({
    queryKey: [...sangaKeys.preachers(userId), "lives"],
    queryFn: () => channelService.getChannels({ page: 1, limit: 60, sadhuSanga: true }),
  });
  // Keeps the broadcasts current while the screen is open. The archive isn't polled.
  usePolling(preachers.refetch);
  // Serves as both the request and part of the query key, so another tradition reads another
  // archive. `useTradition` is a hook, so this object has to be built during the render.
  const lectureFilter = {
    math: useTradition(),
    type: "video",
    sourceContext: "sadhu_live_archive",
    page: 1,
    limit: 12,
  } as const;
  const archive = useRead({
    queryKey: [...sangaKeys.archive(userId), language, lectureFilter],
    queryFn: () => multimediaService.getTracks(lectureFilter),
  });
  // An empty list stands in until the preachers have arrived, so `lives` is an array on each
  // render.
  const lives = findLives(preachers.data ?? [], 5);
  const lectures = archive.data?.tracks ?? [];
  // Shows preachers instead while there are no recordings.
  const others = lectures.length > 0 ? [] : (preachers.data?.slice(0, 8) ?? []);
  // The archive counts as empty only when both lists are, as 0 lectures and 8 preachers still give
  // something to show. At most one of the two has items, and the preachers are numbered from 1.
  return (
    <SadhuSangaLayout tab="live" subtitle={t("portal.sadhuSangaLive.subtitle")} scroll>
      <ReadPart
        title={t("portal.sadhuSangaLive.liveTitle")}
        query={preachers}
        empty={
          lives.length === 0
            ? t(`portal.sadhuSangaLive.empty.${isHinted ? "mathMissing" : "liveSoon"}`)
            : undefined
        }
      >
        {lives.map((live) => (
          <LiveCard key={live.ID} live={live} {...watching} />
        ))}
      </ReadPart>
      <ReadPart
        title={t("portal.sadhuSangaLive.archiveTitle")}
        query={archive}
        empty={
          lectures.length + others.length === 0 ? t("portal.sadhuSangaLive.empty.archiveEmpty") : undefined
        }
      >
        {lectures.map((track) => (
          <LectureCard key={track.ID} track={track} />
        ))}
        {others.map((channel, index) => (
          <PreacherCard key={channel.ID} channel={channel} position={index + 1} />
        ))}
      </ReadPart>
    </SadhuSangaLayout>
  );
}
