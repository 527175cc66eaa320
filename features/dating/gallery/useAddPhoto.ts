/*
 * Lets the user choose between camera and library, picks a photo within the size limit and uploads
 * it to the owner's gallery. Two actions are chained: pick handles the dialogs and hands its file
 * to send, which does the upload and invalidates the dating data.
 */
import { pickPhoto } from "core/files/pick";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import Camera from "lucide-react-native/icons/camera";
import Images from "lucide-react-native/icons/images";
import type { PickedFile } from "platform/files.types";
import { datingKeys } from "../datingKeys";
import { datingService } from "../datingService";

/** Sharp on a card that fills the largest phones, and no larger. */
const photoSize = { maxWidth: 1290, maxHeight: 1944 };

/** Asks for a photo and uploads it. `isRunning` covers the upload. */
export function useAddPhoto(owner: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  const send = useAction((photo: PickedFile) => datingService.uploadPhoto(owner, photo), {
    invalidates: [datingKeys.all(userId)],
    onFailure: (error) => showFailure(error, "dating.uploadFailed"),
  });
  const pick = useAction(async () => {
    const from = await dialog.choose({
      title: t("common.confirm"),
      message: t("chat.chooseAction"),
      choices: [
        { value: "camera", title: t("registration.camera"), icon: Camera },
        { value: "library", title: t("registration.gallery"), icon: Images },
      ] as const,
    });
    // A dismissed dialog leaves from empty, so the picker is skipped and photo is empty too.
    const photo = from && (await pickPhoto(from, photoSize));
    // Not awaited, so pick finishes as soon as the upload starts. Upload failures are reported by
    // send's own onFailure.
    if (photo) void send.run(photo);
  });
  // Combines the start of one action with the progress of the other: buttons show no spinner while
  // the user is still choosing.
  return { run: pick.run, isRunning: send.isRunning };
}
