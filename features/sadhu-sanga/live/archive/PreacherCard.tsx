/*
 * Shows a channel in the same card as a recording, with followers in place of views. It passes no
 * duration, tag or buttons, so the card leaves those out, and pressing it opens the channel.
 */
import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { type Channel, useFollowing } from "features/channels";
import { ArchiveCard } from "./ArchiveCard";

interface Props {
  channel: Channel;
  /** Position in the list, from 1. */
  position: number;
}

/** A preacher, shown while there are no recordings. */
export function PreacherCard({ channel, position }: Props) {
  const { t } = useTranslation();
  // `position` only matters for a channel without a title, and the cover is preferred to the
  // avatar.
  const { ID, title, description, coverUrl, avatarUrl } = channel;
  const { followersCount } = useFollowing(ID, channel, channel.askedAt);
  return (
    <ArchiveCard
      heading={description || t("portal.sadhuSangaLive.archiveSubtitleFallback")}
      detail={title || t("portal.sadhuSangaLive.archiveLectureIndex", { index: position })}
      picture={getMediaUrl(coverUrl || avatarUrl)}
      count={followersCount}
      countName={t("portal.channelsHub.followers", { count: followersCount })}
      onPress={() => open("ChannelDetails", { channelId: ID, source: "sadhu_sanga" })}
    />
  );
}
