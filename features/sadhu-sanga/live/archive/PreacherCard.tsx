import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { type Channel, useFollowing } from "features/channels";
import { ArchiveCard } from "./ArchiveCard";

interface Props {
  channel: Channel;
  /** Its place in the list, from 1 on. */
  position: number;
}

/** A preacher, in place of the lectures that aren't there yet. */
export function PreacherCard({ channel, position }: Props) {
  const { t } = useTranslation();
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
