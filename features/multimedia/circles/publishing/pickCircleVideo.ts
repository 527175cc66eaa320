/*
 * Asks for a source, opens the picker and checks the size of the result. Cancelling ends in
 * undefined without a message, while a failure or a file that is too large is shown first. If the
 * camera is missing, the library is offered in its place, which leads back into `getVideo`.
 */
import { CameraMissing, pickVideo } from "core/files/pick";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import Camera from "lucide-react-native/icons/camera";
import Film from "lucide-react-native/icons/film";
import type { PickedFile } from "platform/files.types";

type Source = "camera" | "library";

/** Maximum file size in bytes. */
const largestCircle = 250 * 1024 * 1024;
/** Maximum duration in seconds. */
const longestRecording = 60;

/** Lets the user record or pick a video. Undefined if that was cancelled or failed; errors have been shown then. */
export async function chooseCircleVideo(): Promise<PickedFile | undefined> {
  const { t } = getTranslation();
  const source = await dialog.choose<Source>({
    title: t("videoCircles.publishTitle"),
    message: t("chat.chooseAction"),
    choices: [
      { value: "camera", title: t("contacts.takePhoto"), icon: Camera },
      { value: "library", title: t("chat.customImage"), icon: Film },
    ],
  });
  return source && getVideo(source);
}

async function getVideo(source: Source): Promise<PickedFile | undefined> {
  const { t } = getTranslation();
  try {
    // Only recordings get a time limit; for library videos none is passed, and the size check
    // below still applies.
    const maxDuration = source === "camera" ? longestRecording : undefined;
    const video = await pickVideo(source, { maxDuration, isSharp: true });
    // A cancelled pick passes through as undefined. Exactly 262,144,000 bytes are still accepted;
    // one more leads to the alert and then undefined.
    if (!video || video.size <= largestCircle) return video;
    await dialog.alert({
      title: t("videoCircles.tooLarge.title"),
      message: t("videoCircles.tooLarge.message"),
    });
  } catch (error) {
    // Comes before the logging, because a missing camera has its own dialog and isn't reported as
    // a failure.
    if (error instanceof CameraMissing) return offerLibrary();
    log.failure("Failed to pick video source:", error);
    showFailure(error, source === "camera" ? "chat.uploadError" : "chat.imagePickError");
  }
}

async function offerLibrary(): Promise<PickedFile | undefined> {
  const { t } = getTranslation();
  const isWanted = await dialog.confirm({
    title: t("qr.noAccess"),
    message: t("qr.noAccessDesc"),
    yes: t("chat.customImage"),
    no: t("common.cancel"),
  });
  return isWanted ? getVideo("library") : undefined;
}
