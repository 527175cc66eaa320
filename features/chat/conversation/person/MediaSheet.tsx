/*
 * Shows the media index of one conversation in a tall sheet, read from the message service when
 * the sheet is rendered. Pictures get a thumbnail, other entries an icon chosen by their file
 * name. Pressing a row hands its content to openMedia, which reports a failure to the user.
 */
import { getMediaUrl } from "core/api/media";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { PagedList } from "core/ui/PagedList";
import { Row } from "core/ui/Row";
import { Sheet } from "core/ui/Sheet";
import { messageService } from "../../messages/messageService";
import { getFileIcon } from "../message/fileIcons";
import { openMedia } from "../message/openMedia";

interface Props {
  peerId: number;
  onClose: () => void;
}

const types = ["image", "audio", "document", "video_circle"];

/** Lists the pictures, voice messages and files of a conversation. */
export function MediaSheet({ peerId, onClose }: Props) {
  const { t } = useTranslation();
  const { dayMonthAndTime } = useFormat();
  // The user's id is part of the key, so two accounts on one device don't share a cached list.
  // Zero stale time makes a reopened sheet ask again.
  const media = useRead({
    queryKey: [useUserId(), "mediaIndex", peerId],
    queryFn: () => messageService.getMediaIndex({ peerUserId: peerId, limit: 100, types }),
    staleTime: 0,
  });
  return (
    <Sheet tall title={t("chat.mediaIndex.title")} onClose={onClose}>
      <PagedList
        query={media}
        items={media.data?.items}
        emptyText={t("chat.mediaIndex.empty")}
        failedText={t("chat.mediaIndex.failed")}
        inset={0}
        gap={0}
        renderItem={({ fileName, type, content, CreatedAt }) => {
          // Without an http address the row gets no press handler, so it is listed but can't be
          // opened.
          const address = getMediaUrl(content) ?? "";
          const isPicture = type === "image";
          return (
            <Row
              icon={isPicture ? undefined : getFileIcon(fileName)}
              start={isPicture ? <Avatar name="" url={content} size={40} square /> : undefined}
              title={fileName || t("chat.file")}
              detail={dayMonthAndTime(CreatedAt)}
              onPress={address.startsWith("http") ? () => openMedia(content) : undefined}
            />
          );
        }}
      />
    </Sheet>
  );
}
