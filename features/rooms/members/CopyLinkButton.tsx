import { UserError } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { showFailure } from "core/ui/showFailure";
import Link from "lucide-react-native/icons/link";
import { copyText } from "platform/clipboard";
import { type RoomId, roomService } from "../roomService";

/** Copies an invitation link, for people who aren't friends yet or have no account. */
export function CopyLinkButton({ roomId }: { roomId: RoomId }) {
  const { t } = useTranslation();
  const copy = useAction(
    async () => {
      const link = roomService.createInviteLink(roomId).then((found) => {
        if (!found) throw new UserError(t("chat.rooms.members.linkUnavailable"));
        return found;
      });
      // If the link fails, its error is shown, not that of the clipboard.
      await Promise.all([link, copyText(link)]);
    },
    {
      onSuccess: () =>
        void dialog.alert({ title: t("common.success"), message: t("chat.rooms.members.linkCopied") }),
      onFailure: (error) => showFailure(error, "chat.rooms.members.linkFailed"),
    },
  );
  return (
    <IconButton
      icon={Link}
      label={t("chat.rooms.members.copyLink")}
      onPress={copy.run}
      busy={copy.isRunning}
    />
  );
}
