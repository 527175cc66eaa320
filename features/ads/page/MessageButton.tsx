/*
 * Asks the server to put the user in touch with an ad's author and reacts to the answer. The
 * button shows itself as busy while the request runs. Success leads either to a chat room or to a
 * notice, and failure to an error message.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useIfSeen } from "core/navigation/useIfSeen";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import MessageCircle from "lucide-react-native/icons/message-circle";
import { adsService } from "../adsService";

/** Opens the chat room with the author of the ad. */
export function MessageButton({ adId }: { adId: number }) {
  const { t } = useTranslation();
  const ifSeen = useIfSeen();
  const ask = useAction(() => adsService.contactSeller(adId, "message"), {
    whileOpen: true,
    // An answer may come without a room. The user is then told that the request was made, as there
    // is no chat to open yet. A room without a name gets a translated title.
    onSuccess: ({ roomId, roomName }) => {
      if (roomId)
        ifSeen(() =>
          open("RoomChat", { roomId, roomName: roomName || t("ads.detail.chat"), showSupportPrompt: false }),
        );
      else
        void dialog.alert({
          title: t("ads.detail.contactSuccess"),
          message: t("ads.detail.messageRequested"),
        });
    },
    onFailure: (error) => showFailure(error, "ads.detail.chatFailed"),
  });
  return (
    <Button icon={MessageCircle} title={t("ads.detail.message")} onPress={ask.run} busy={ask.isRunning} />
  );
}
